#pragma once

#include "engine/content/each_of.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class Image;
class Text;
struct AirportChallengeCardData;

/// One thing to do for a landmark objective, as the HUD shows it: a card to play, or one more in a row. The objective
/// makes them, and they live as long as the level.
class InGameChallengeElement : public Component {
public:
    enum class SpriteType { Streak, Red, Black, Heart, Diamond, Spade, Club, None };

    /// Null stands for one more in a row.
    void Setup(const AirportChallengeCardData* i_Data);
    /// Whether it is done.
    void ShowMarker(bool i_Show);
    // For animations, which show and hide the marker themselves.
    void OnCardPlayed();
    void OnChallengeRestart();

    void Describe(Members& members) override;

private:
    const Color& GetFontColor(SpriteType icon) const;

    EachOf<SpriteType, Sprite> m_Sprites;
    Color m_FontNormalColor;  ///< of a rank that may have any colour
    Color m_FontRedColor, m_FontBlackColor;
    Ref<Animator> m_Animator;
    Ref<Text> m_CardType;
    Ref<SceneObject> m_CardTypeParent;
    Ref<Image> m_CardIcon;
    Ref<SceneObject> m_CardIconParent;
};

const std::vector<EnumerationWord>& WordsOf(const InGameChallengeElement::SpriteType*);

}  // namespace voyage
