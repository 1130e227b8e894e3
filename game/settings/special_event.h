#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/core/values/period.h"

namespace voyage {

class EventButton;
class Image;
class Sprite;
class Text;

/// The tile of one announcement of the live-operations service: a picture, a sentence, the time left, and a button that
/// leads to a page, a place or a purchase. Its reward is given once for each tracking id.
class SpecialEvent : public Component {
public:
    enum class PromoEventType { crosspromo, events, exturl, gameloc, offer, none };

    static PromoEventType GetEventType(const std::string& i_Slot);
    /// Whether that slot has something for the player now.
    static bool IsOpen(const std::string& i_Slot);

    /// The callback is told when the tile has done its part.
    void Setup(const std::string& i_Slot, const Callback<SpecialEvent*>& i_Callback);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    void ShowTimeLeft();
    void PromoPictureLoaded(Sprite i_Picture);
    void OnClickButton();
    void Track(const char* event) const;
    void ReceiveReward();
    void OnRewardGiven();
    void DoGameLocationEndCallback(std::string i_Location);
    void OnMessageDone();
    void LeaveIfBought();

    Ref<Text> m_Timer, m_Description, m_ButtonLabel;
    Ref<Image> m_Image;
    Ref<EventButton> m_Button;

    std::string m_PromoEventValue;  ///< the slot
    std::string m_TrackingUID;      ///< as it was when the tile was made
    std::string m_LastAction;       ///< the page or place of the last tap
    Period m_Period;
    Callback<SpecialEvent*> m_OnClickCallback;
};

}  // namespace voyage
