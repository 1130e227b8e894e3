#pragma once

#include "engine/draw/sprite.h"
#include "engine/draw/text_style.h"
#include "engine/scene/component.h"
#include "game/journal/unlockable_info.h"

namespace voyage {

class Image;

/// One card back or frame in a carousel of the collection. It is grey and carries a lock until the player owns it.
class PassportElementView : public Component {
public:
    static constexpr int FIRST_ONES = 0, SPECIAL_ONES = -1;  ///< in the place of a world

    void SetInfo(int i_WorldIndex, int i_ElementIndex, const UnlockableInfo& i_Info);
    /// Asks again whether the player owns it.
    void Refresh();
    /// From black at 0 to its own colours at 1.
    void UpdateShade(float i_Percent);
    /// The player's picture, where it shows one.
    void SetUser(const Sprite& i_Picture);

    int GetWorldIndex() const { return m_WorldIndex; }
    int GetIndex() const { return m_ElementIndex; }
    bool IsUnlocked() const { return m_IsUnlocked; }
    std::string GetDescription() const { return m_UnlockableInfo.GetDescription(); }

    void Describe(Members& members) override;

protected:
    virtual Sprite FindPicture() const = 0;
    virtual bool IsOwned() const = 0;

private:
    Ref<SceneObject> m_LockImg;
    Ref<Image> m_Icon;
    Ref<Image> m_UserIcon;
    const Material* m_InactiveMaterial = nullptr;

    int m_WorldIndex = FIRST_ONES;
    int m_ElementIndex = 0;
    bool m_IsUnlocked = false;
    UnlockableInfo m_UnlockableInfo;
};

class DeckView : public PassportElementView {
protected:
    Sprite FindPicture() const override;
    bool IsOwned() const override;
};

class FrameView : public PassportElementView {
protected:
    Sprite FindPicture() const override;
    bool IsOwned() const override;
};

}  // namespace voyage
