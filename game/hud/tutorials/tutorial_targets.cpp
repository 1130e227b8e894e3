/*
 * Finds what a kind of target stands for on the screen: the objects to point at, how to light it
 * and how to tap it. `Find` asks the table and the open windows in turn, and the public functions
 * each use one part of its answer. Nothing is kept between calls, so the same kind can give
 * another card once the table has changed, and switching a light off works on what is open at that
 * time. `PlaceInView` brings objects of the world and of the interface into the same view units.
 */
#include "game/hud/tutorials/tutorial_targets.h"

#include <algorithm>
#include <functional>
#include <optional>

#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/interface_objects.h"
#include "engine/ui/interface_root.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/table/combo_view.h"
#include "game/hud/table/hud_undo_view.h"
#include "game/hud/table/in_game_hud_power_up_view.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/journal/travel_bonus/travel_bonus.h"
#include "game/journal/travel_journal_base_panel.h"
#include "game/journal/travel_journal_popup.h"
#include "game/map/bar/hud_window.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_base.h"
#include "game/map/landmark/airport_window.h"
#include "game/map/preview/booster_btn.h"
#include "game/map/preview/level_preview_booster_panel.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

using Type = TutorialTarget;
using Objects = std::vector<Ref<SceneObject>>;
using Booster = BoosterData::BoosterType;
using PowerUp = PowerUpData::PowerUpType;
using Buttons = HUDWindow::Buttons;

/// One kind of target as it stands on the screen now. What it cannot do stays empty.
struct Target {
    // The functions hold their owners by reference or pointer, so a `Target` is meant to be used
    // at once and not stored.
    Objects m_Objects = {};
    std::function<void(bool isOn)> m_Light = {};
    std::function<void()> m_Tap = {};
};

template <class T>
T* Open() {
    return WindowManager::Instance()->GetWindow<T>();
}

// At the table.

/// That of the same name; `None` stands for any.
std::optional<ObstacleKind> ObstacleOf(Type type) {
    if (type == Type::obstacle)
        return ObstacleKind::None;
    // Matched by name, so an obstacle can be a target when both enumerations spell it alike. A
    // name that matches nothing falls back to `None`, which here means no obstacle, while
    // `obstacle` above returns `None` on purpose to mean any.
    const auto kind = EnumUtils::GetValueOrDefault(EnumUtils::GetName(type), ObstacleKind::None);
    return kind == ObstacleKind::None ? std::nullopt : std::optional(kind);
}

// Without a card the target is empty, and `Find` goes on to the next owner.
Target OneCard(const Ref<Card>& card) {
    return card ? Target{{&card->Object()}} : Target{};
}

Target OnBoard(GameBoardManager& board, Type type) {
    switch (type) {
        case Type::house:
            return board.m_CardsStack->GetTopCard() ? OneCard(board.m_CardsStack->m_TopCard) : Target{};
        case Type::deck:
            // The queue may have run out, and `front` must not be called on an empty one.
            return board.m_CardPile->m_CardQueue.empty() ? Target{} : OneCard(board.m_CardPile->m_CardQueue.front());
        case Type::match:
            return OneCard(board.GetNextPossibleMatchOnBoard());
        case Type::anymatch:
            return OneCard(board.GetClickableOnBoard());
        case Type::gold:
            // This is already a list, so the lesson can point at several cards at once.
            return {board.GetActiveGoldCardOnBoard()};
        case Type::challenge:
            return OneCard(board.GetBonusCard());
        case Type::timemarked:
            return OneCard(board.GetTimedCard());
        case Type::bank:
            // A slot that isn't active can't be pointed at, lit or tapped.
            if (!board.m_BankSlot->Object().IsActive())
                return {};
            return {{&board.m_BankSlot->Object()},
                    [&board](bool isOn) {
                        if (const auto hud = board.Hud(); hud && isOn)
                            hud->HideBankSlotPrice();  // in the lesson it costs nothing
                    },
                    [&board] { board.m_BankSlot->OnClickCard(true); }};
        default:
            // Kinds that belong to other owners end here too; they are no obstacles and give an
            // empty target.
            const auto obstacle = ObstacleOf(type);
            return obstacle ? OneCard(board.GetActiveObstacleOnBoard(*obstacle)) : Target{};
    }
}

Target PowerUpButton(InGameHUDPowerUpView& view, PowerUp type) {
    const Ref<SceneObject> button = view.GetPowerUpBtn(type);
    // With no button there is also no light and no tap, so the step can't force a power-up that
    // isn't offered.
    if (!button)
        return {};
    return {{button},
            [&view, type](bool isOn) { view.SetTutoActive(type, isOn); },
            [&view, type] { view.ForceSpecialCard(type); }};
}

Target AroundBoard(InGameHUDWindow& hud, Type type) {
    switch (type) {
        case Type::joker:
            return PowerUpButton(*hud.GetPowerUpView(), PowerUp::Joker);
        case Type::defuse:
            return PowerUpButton(*hud.GetPowerUpView(), PowerUp::Defuse);
        case Type::flyby:
            return PowerUpButton(*hud.GetPowerUpView(), PowerUp::FlyBy);
        case Type::meter:
            // It can be lit, but there is no object, so no hand can point at it.
            return {{}, [&hud](bool isOn) { hud.GetComboView()->ActivateComboMeterFx(isOn); }};
        case Type::undo:
            return {{hud.GetUndoView()->GetUndoBtn()}, {}, [] { UndoManager::Instance()->Undo(true); }};
        default:
            return {};
    }
}

// Before a level.

Target BoosterButtons(LevelPreviewPopup& preview, std::initializer_list<Booster> types) {
    // Buttons that the panel doesn't have are left out. Even if none is found the light is set, so
    // `Find` takes this as the answer.
    Objects objects;
    std::vector<BoosterBtn*> buttons;
    for (const Booster type : types)
        if (BoosterBtn* button = preview.GetBoosterPanel()->GetButton(type)) {
            buttons.push_back(button);
            objects.emplace_back(&button->GetButton());
        }
    // The list of buttons is copied into the function, as the local one is gone when the light is
    // switched. There is no tap: the lesson just points the boosters out.
    return {objects, [buttons](bool isOn) {
                for (BoosterBtn* button : buttons)
                    button->EnableFx(isOn);
            }};
}

Target InPreview(LevelPreviewPopup& preview, Type type) {
    switch (type) {
        case Type::foretelling:
            return BoosterButtons(preview, {Booster::Foretelling});
        case Type::scoremultiplier:
            return BoosterButtons(preview, {Booster::ScoreMultiplier});
        case Type::extratime:
            return BoosterButtons(preview, {Booster::ExtraTime});
        case Type::allboosters:
            return BoosterButtons(
                preview, {Booster::Foretelling, Booster::ScoreMultiplier, Booster::ExtraTime, Booster::ExtraCard});
        case Type::firststar:
        case Type::secondstar:
        case Type::thirdstar: {
            // Counted from `firststar`: `secondstar` gives 1 and `thirdstar` 2. The three must
            // stay next to each other and in this order in the list of targets.
            const int star = static_cast<int>(type) - static_cast<int>(Type::firststar);
            return {{preview.GetStar(star)}, [&preview, star](bool isOn) { preview.ActivateStarFX(star, isOn); }};
        }
        case Type::startbutton:
            return {{&preview.GetStartBtn()->Object()},
                    [&preview](bool isOn) { preview.ActivateStartBtnFx(isOn); },
                    [&preview] { preview.OnClickStart(); }};
        default:
            return {};
    }
}

// On maps.

Target SelectedNode(LevelSelectorBase& map, int level) {
    // Levels count from 1 and nodes from 0: level 5 is node 4. Level 0 would give -1 and is raised
    // to 0.
    const auto index = static_cast<std::size_t>(std::max(LevelManager::Instance()->SelectedLevel() - 1, 0));
    if (index >= map.LevelNodes().size())
        return {};
    return {{map.LevelNodes()[index]},
            [&map](bool isOn) { map.SetNodeTutoFx(0, isOn); },
            [&map, level] { map.PreviewLevel(LevelManager::Instance()->GetSelectedLevelFromIndex(level)); }};
}

Target InBar(HUDWindow& bar, Type type) {
    const auto button = [&bar](Buttons which) { return Objects{&bar.GetButtonTransform(which)}; };
    const auto lightJournal = [&bar](bool isOn) { bar.SetQuestBtnFxActive(isOn); };
    const auto goToLandmark = [&bar] { bar.GoToAirportChallenge(); };
    switch (type) {
        case Type::questbutton:
            // The two quest kinds share their button and light, and differ in what the tap opens.
            return {button(Buttons::Passport), lightJournal, [&bar] { bar.OnClickQuestTuto(); }};
        case Type::specialquestbutton:
            return {button(Buttons::Passport), lightJournal, [&bar] { bar.OnClickCustomSpecialQuestTuto(); }};
        case Type::ConvertCoins:
            return {{}, [&bar](bool isOn) { bar.SetConvertCoinsFxActive(isOn, true); }};
        case Type::ConvertCoinsPicture:
            // No tap is given here, because `TutorialPopup` runs the conversion itself for this
            // kind.
            return {button(Buttons::Coins), [&bar](bool isOn) { bar.SetConvertCoinsFxActive(isOn, false); }};
        case Type::ConvertCoinsPictureEnd:
            // Closes the picture that the conversion sequence of `TutorialPopup` opened.
            return {button(Buttons::Coins), {}, [] {
                        WindowManager::Instance()->RemoveWindow(WindowID::ConvertTicketCoinPopup);
                    }};
        case Type::AirportChallenge:
            return {button(Buttons::AirportChallenge), [&bar](bool isOn) { bar.SetAirportChallengeFxActive(isOn); },
                    goToLandmark};
        case Type::landmarkintro:
            return {button(Buttons::AirportChallenge), {}, goToLandmark};
        case Type::TravelBonus:
            return {{&bar.GetTravelBonus()->GetTutorialPosition()},
                    [&bar](bool isOn) {
                        bar.SetTravelBonusFxActive(isOn);
                        // The state is brought up to date when the light goes on, and left alone
                        // when it goes off.
                        if (isOn)
                            bar.GetTravelBonus()->UpdateFBBState();
                    },
                    [&bar] { bar.GetTravelBonus()->OnClickCollect(); }};
        default:
            return {};
    }
}

Target AtLandmark(AirportWindow& landmark, Type type) {
    constexpr int BASE = 0, BELOW_TOP = 3;  // rows
    if (type != Type::AirportNode && type != Type::AirportLastNode)
        return {};
    return {{}, [&landmark, type](bool isOn) {
                // `AirportNode` lights row 0 and `AirportLastNode` row 3.
                landmark.EnableTutoFx(isOn, type == Type::AirportNode ? BASE : BELOW_TOP);
            }};
}

Target InJournal(TravelJournalPopup& journal, Type type) {
    TravelJournalBasePanel* panel = journal.GetCurrentTabPanel();
    // The current tab may have no panel, and then there is nothing to light.
    if (type != Type::specialquesttimer || !panel)
        return {};
    return {{}, [panel](bool isOn) { panel->SetTutoFx(isOn); }};
}

/// Each kind belongs to one owner, so at most one of them answers.
Target Find(Type type, int level = 0) {
    Target found;
    const auto ask = [&](auto* owner, auto lookUp) {
        // An owner that isn't there is skipped, and the first answer stands. The tap needn't be
        // tested, since every target here that has one also has an object.
        if (owner && found.m_Objects.empty() && !found.m_Light)
            found = lookUp(*owner, type);
    };
    // Handled apart from the others because it alone needs the level number, which `ask` doesn't
    // pass on.
    if (type == Type::level && LevelSelector::Any())
        return SelectedNode(*LevelSelector::Manager(), level);
    ask(GameBoardManager::Exists() ? GameBoardManager::Instance().Get() : nullptr, OnBoard);
    ask(Open<InGameHUDWindow>(), AroundBoard);
    ask(Open<LevelPreviewPopup>(), InPreview);
    ask(Open<HUDWindow>(), InBar);
    ask(Open<AirportWindow>(), AtLandmark);
    ask(Open<TravelJournalPopup>(), InJournal);
    return found;
}

}  // namespace

Objects TutorialTargets::GetTargets(Type type) {
    return Find(type).m_Objects;
}

// Judges by the kind alone, whether or not such a card lies on the table. The bank isn't among
// them, as it brings its own light and tap. `obstacle` counts, because its `None` is still a value
// in the optional.
bool TutorialTargets::IsTargetCard(Type type) {
    using enum TutorialTarget;
    constexpr Type CARDS[] = {house, deck, match, anymatch, gold, challenge, timemarked};
    return ObstacleOf(type) || std::ranges::count(CARDS, type) > 0;
}

// Does nothing when the target isn't on the screen or has no light, so callers needn't check
// first.
void TutorialTargets::Light(Type type, bool isOn) {
    if (const Target target = Find(type); target.m_Light)
        target.m_Light(isOn);
}

// `level` is used for the kind `level` and ignored for others.
void TutorialTargets::Tap(Type type, int level) {
    if (const Target target = Find(type, level); target.m_Tap)
        target.m_Tap();
}

Vector2 TutorialTargets::PlaceInView(const SceneObject& target) {
    // An object that isn't under an interface root belongs to the world and is seen through the
    // camera.
    if (!target.GetAbove<InterfaceRoot>())
        return Vector2(Camera::Main()->WorldToView(target.WorldPosition()));
    const Rect rect = target.LocalRect();
    // Takes the middle of the rectangle, as the object's own origin may lie elsewhere in it. With
    // x = -20 and a width of 100, the middle is at 30.
    return ToView(target)({rect.x + rect.width / 2, rect.y + rect.height / 2});
}

}  // namespace voyage
