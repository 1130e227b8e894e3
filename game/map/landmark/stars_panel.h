#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Text;
class WorldInfos;

/// How many of the stars of a landmark the player holds, as a number and as a bar. Whoever puts it somewhere names the
/// world before it starts.
class StarsPanel : public Component {
public:
    void Init(const WorldInfos& i_WorldInfos) { m_WorldInfos = &i_WorldInfos; }
    void UpdateFill(float i_Part);

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;

private:
    Ref<Text> m_StarsEarned;
    Ref<SceneObject> m_Bar;
    Ref<SceneObject> m_Fill;
    float m_LoadingBarMaxSize = 0;
    const WorldInfos* m_WorldInfos = nullptr;
};

}  // namespace voyage
