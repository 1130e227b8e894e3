/*
 * Uses the samples as a player would: taps on cards, buttons and stops, then looks at what the
 * scene has become. Taps need places in the view, which come from the main camera for things in
 * the world and from the visible interface for buttons. Several tests also save a picture, and the
 * sound test collects what the mixer puts out instead of playing it.
 */
#include <algorithm>

#include "engine/draw/screen.h"
#include "engine/draw/world/camera.h"
#include "engine/input/input.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "engine/sound/sound_player.h"
#include "engine/sound/sound_source.h"
#include "engine/ui/interface_objects.h"
#include "samples/road.h"
#include "samples/sample_popup.h"
#include "samples/table_card.h"
#include "tests/samples/samples_fixture.h"

namespace voyage {
namespace {

class SamplesTest : public SampleFixture {
protected:
    // Press and release come before any frame, so the tap is complete when the three frames let
    // the scene answer it.
    static void Tap(Sample& sample, Vector2 view) {
        Input::Get().Press(view);
        Input::Get().Release(view);
        sample.Frames(3);
    }
    // Needs a main camera; the depth that the camera also gives is dropped.
    static Vector2 InView(const Component& component) {
        const Vector3 place = Camera::Main()->WorldToView(component.Object().WorldPosition());
        return {place.x, place.y};
    }
    /// Pictures of the samples are kept in the build folder, to be looked at.
    static void Save(const std::string& name) {
        std::filesystem::create_directories("build/samples");
        Screen::Get().Save("build/samples/" + name + ".png");
    }
};

TEST_F(SamplesTest, ATapPlaysACardAndUncoversThoseBelow) {
    Sample sample("CardTable", Engine::Display::OFFSCREEN);
    const auto cards = Scenes::FindComponent<CardTable>()->Object().GetAllBelow<TableCard>();
    // Stops the test here if cards are missing, since the first and the last of them are used
    // below.
    ASSERT_EQ(cards.size(), 40u);
    const auto countCovered = [&] { return std::ranges::count_if(cards, &TableCard::IsCovered); };
    const auto covered = countCovered();
    EXPECT_EQ(covered, 30);

    TableCard& top = *cards.back();
    Tap(sample, InView(top));
    EXPECT_TRUE(top.HasBeenPlayed());
    // The count has already fallen after the three frames of the tap, while the card is given 30
    // more to reach its place at -2.2.
    EXPECT_LT(countCovered(), covered);
    Save("card_table");
    sample.Frames(30);
    EXPECT_NEAR(top.Object().Position().y, -2.2f, 0.001f);

    // The first card still lies under others, so it refuses the tap.
    EXPECT_FALSE(cards.front()->Tap({0, 0, 0}));
}

TEST_F(SamplesTest, PopupsComeAndGoWhileTheGameIsPaused) {
    Sample sample("Popups", Engine::Display::OFFSCREEN);
    // Set before the popups open, so their opening has to run without game time.
    Time::SetScale(0);
    SamplePopup& lower = SamplePopup::Open("The game stands still.");
    SamplePopup& upper = SamplePopup::Open("The windows go on.");
    sample.Frames(30);
    EXPECT_EQ(upper.CurrentState(), Window::WindowState::Idle);
    Save("popups");

    // The first button found belongs to the upper popup, as the checks below show: that one closes
    // and the lower one stays idle.
    const Rect button = FindVisible("GreenButton").front().m_Place;
    // The Ref turns empty when the popup is destroyed; the plain reference must not be used after
    // that.
    const Ref<SamplePopup> closing = &upper;
    Tap(sample, {button.x + button.width / 2, button.y + button.height / 2});
    sample.Frames(30);
    EXPECT_FALSE(closing);
    EXPECT_EQ(lower.CurrentState(), Window::WindowState::Idle);
}

TEST_F(SamplesTest, ACameraFollowsTheRoadAndStopsAnswerATap) {
    Sample sample("Road", Engine::Display::OFFSCREEN);
    const auto* trip = Scenes::FindComponent<RoadTrip>();
    Save("road");
    // Which component is taken makes no difference, since InView uses only the place of its
    // object.
    Tap(sample, InView(*Scenes::Find("stop2")->Components().front()));
    EXPECT_EQ(trip->LastStop(), "stop2");
    sample.Frames(240);
    EXPECT_NEAR(trip->Object().WorldPosition().z, 20, 0.01f);
}

TEST_F(SamplesTest, EveryKindOfText) {
    // Nothing is compared here: the test fails only on an error logged while the sample opens and
    // is drawn.
    Sample sample("Texts", Engine::Display::OFFSCREEN);
    Save("texts");
}

TEST_F(SamplesTest, ASoundIsHeardThroughTheMixer) {
    Sample sample("Bell");
    // Has to come before the sound starts, so that its samples are collected from the beginning.
    SoundPlayer::Get().SetOutput(SoundPlayer::Output::MEMORY);
    Scenes::FindComponent<SoundSource>()->Play();
    sample.Frames(30);
    const auto heard = SoundPlayer::Get().TakeHeard();
    // The largest sample, which needs at least one to have been collected. It must lie between
    // audible and the upper bound set below.
    const float peak = std::ranges::max(heard);
    EXPECT_GT(peak, 0.05f);
    EXPECT_LT(peak, 0.708f);
}

}  // namespace
}  // namespace voyage
