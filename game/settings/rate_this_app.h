#pragma once

#include "engine/data/json.h"
#include "game/core/windows/window.h"

// Four small popups that ask for a rating. They keep nothing: the live-operations service decides from the reported
// answers whether it asks again.
namespace voyage {

/// Asks whether the player enjoys the game.
class RateThisAppThanksPopup : public Window {
public:
    /// With the values of the message that asks.
    void SetupPopup(const Json& i_Data) { m_Data = i_Data; }
    bool OnBackButton() override;

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void OnClickAccept();
    void OnClickCancel();

    Json m_Data;
};

/// After a yes: leads to the game's page in the store.
class RateThisAppVotePopup : public Window {
public:
    void Describe(Members& members) override;

protected:
    void StateIntro_Exit() override;
    void StateOutro_Enter() override;

private:
    void OnClickRateNow();
    void OnClickClose() override;

    Ref<SceneObject> m_FxPanelIdle;
};

/// When the player doesn't want to rate now: may we ask again?
class RateThisAppAskLaterPopup : public Window {
public:
    /// Called when it closes, whatever the answer.
    void SetCallback(const Callback<>& i_Callback) { m_Callback = i_Callback; }
    void Close(bool i_Instant = false) override;
    bool OnBackButton() override;

    void Describe(Members& members) override;

private:
    void OnClickAccept() { Answer(true); }
    void OnClickCancel() { Answer(false); }
    void Answer(bool mayAskAgain);

    Callback<> m_Callback;
};

/// After a no: offers to write to us.
class RateThisAppFeedbackPopup : public Window {
public:
    void SetupPopup(const Json& i_Data) { m_Data = i_Data; }

    void Describe(Members& members) override;

private:
    void OnClickConfirm();

    Json m_Data;
};

}  // namespace voyage
