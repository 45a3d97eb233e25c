#include "debug/gallery/testing/ReportingPageTest.h"
#include "engine/services/standins/ToastStandIn.h"
#include "framework/appbase/InputGuards.h"
#include "framework/appbase/Option.h"
#include "ui/screen/AspectRatioAdjuster.h"
#include "ui/screen/CameraAdjuster.h"
#include "ui/screen/CanvasHider.h"
#include "ui/screen/RectTransformScaler.h"
#include "ui/screen/ScreenTapEffectController.h"
#include "ui/screen/ScreenUtility.h"
#include "ui/screen/SortingOrderAdjuster.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using ScreenFitTest = ReportingPageTest;

TEST_F(ScreenFitTest, NewScreensUseTheSavedResolutionAndFrameRate)
{
    Open("ScreenFit");
    Press("60%");
    Press("30 fps");
    EXPECT_EQ(Screen::RenderScale(), 0.6f);
    EXPECT_EQ(Clock::TargetRate(), 30);

    Option::Current().OutGameResolutionIndex = 1;
    Option::Current().OutGameFrameRateIndex = 7; // an invalid index, as damaged save data may have
    Open("Gauges");
    EXPECT_EQ(Screen::RenderScale(), 0.8f);
    EXPECT_EQ(Clock::TargetRate(), 60);
}

TEST_F(ScreenFitTest, AMaximumSizeLowersTheResolutionButNeverRaisesIt)
{
    const std::tuple<int, float, float> cases[] = {{2340, 1, 2048 / 2340.0f}, {1920, 1, 1}, {2340, 0.6f, 0.6f}};
    for (const auto& [width, before, after] : cases) {
        Screen::SetSize(width, 1080);
        ScreenUtility::SetResolution(before);
        ScreenUtility::SetResolutionToFixedSize(2048);
        EXPECT_FLOAT_EQ(Screen::RenderScale(), after);
    }
}

TEST_F(ScreenFitTest, InSmallWindowsTheLowestResolutionSettingReducesLess)
{
    ScreenUtility::SetResolutionSetting(3);
    const std::tuple<int, int, float> cases[] = {
        {1920, 1080, 0.4f}, {1280, 720, 0.6f}, {720, 1280, 0.6f}, {640, 360, 1}, {3840, 2160, 0.4f}};
    for (const auto& [width, height, rate] : cases) {
        Screen::SetSize(width, height);
        EXPECT_FLOAT_EQ(Screen::RenderScale(), rate);
    }
}

TEST_F(ScreenFitTest, DuringSongsTheLowestSettingReducesLessOnlyInTinyWindows)
{
    Option::Current().ResolutionIndex = 3;
    ScreenUtility::SetInGameResolution();
    for (const auto& [height, rate] : {std::pair(1080, 0.4f), {720, 0.4f}, {360, 0.8f}}) {
        Screen::SetSize(1920, height);
        EXPECT_FLOAT_EQ(Screen::RenderScale(), rate);
    }
}

TEST_F(ScreenFitTest, TheInterfaceIsNarrowedOnlyOnAVeryWideScreen)
{
    Open("ScreenFit");
    const Ref<Rect> usual = Show("<Node><AspectRatioAdjuster/></Node>")->Child(0)->GetRect();
    Step();
    for (const auto [screen, width] : {std::pair{2400, 2380}, {2380, 2380}, {1920, 1920}}) {
        Screen::SetSize(screen, 1080);
        EXPECT_NEAR(usual->Width(), width, 0.01f);
        EXPECT_NEAR(Named("narrowed")->GetRect()->Width(), 1920, 0.01f);
        EXPECT_EQ(AspectRatioAdjuster::GetRate() < 1, screen > 2380);
    }
}

TEST_F(ScreenFitTest, ANodeIsScaledToItsParentAndAlignedWithASide)
{
    Open("ScreenFit");
    const auto boxes = [](std::string_view name) {
        const Ref<Rect> cover = The<RectTransformScaler>(name)->GetRect();
        return std::pair(cover->WorldBounds(), cover->ParentRect()->WorldBounds());
    };
    EXPECT_NEAR(boxes("minLeft").first.Left(), boxes("minLeft").second.Left(), 0.01f);
    EXPECT_NEAR(boxes("minRight").first.Right(), boxes("minRight").second.Right(), 0.01f);
    EXPECT_NEAR(boxes("minRight").first.height, boxes("minRight").second.height, 0.01f);
    EXPECT_NEAR(boxes("max").first.width, boxes("max").second.width, 0.01f);
    EXPECT_EQ(Named("kept")->GetRect()->Scale().XY(), (Vector2{1.5f, 1} * 1.4f));

    RectTransformScaler::SetNormalizedMargin(0.25f, 0.5f, 0.1f, 0);
    Show(R"(<Node><RectTransformScaler name="inset" size="100 50" _useMargin="yes" _verticalAnchor="Top"/></Node>)");
    Step();
    const Box inset = boxes("inset").first;
    EXPECT_LT(Distance({inset.Left(), inset.Top()}, {480, 972}) + Distance(inset.Size(), {480, 240}), 0.01f);
}

TEST_F(ScreenFitTest, ACameraGoesBackUntilThePictureFitsTheSafeArea)
{
    Screen::SetSize(1440, 1080);
    Screen::SetUnsafeMargins({.bottom = 108});
    const Ref<Node> camera = Node::New();
    camera->GetRect()->SetWorldPosition({1, 2, -9});
    EXPECT_FLOAT_EQ(camera->Add<CameraAdjuster>()->Scale, 4 / 3.0f);
    EXPECT_FLOAT_EQ(camera->GetRect()->WorldPosition().y, 2 - 0.54f);
    EXPECT_FLOAT_EQ(camera->GetRect()->WorldPosition().z, -12);

    // The camera is adjusted correctly even after other code has moved it.
    camera->GetRect()->Move({0, 1, 4});
    Screen::SetUnsafeMargins({});
    Screen::SetSize(1920, 1080);
    EXPECT_FLOAT_EQ(camera->GetRect()->WorldPosition().y, 3);
    EXPECT_FLOAT_EQ(camera->GetRect()->WorldPosition().z, -6);
}

TEST_F(ScreenFitTest, ANewOverlayAppearsAboveExistingOverlays)
{
    const auto overlay = [] { return Make<SortingOrderAdjuster>()->GetNode()->Get<Canvas>(); };
    const Ref<Canvas> first = overlay();
    const Ref<Canvas> second = overlay();
    EXPECT_EQ(first->SortingOrder(), 104);
    EXPECT_EQ(second->SortingOrder(), 105);
    Destroy(first);
    const Ref<Canvas> third = overlay();
    EXPECT_EQ(third->SortingOrder(), 106);
    Destroy(second);
    Destroy(third);
    EXPECT_EQ(overlay()->SortingOrder(), 104);
}

TEST_F(ScreenFitTest, ATapOrKeyShowsTheHiddenInterface)
{
    StartInputGuards();
    Open("ScreenFit");
    const Ref<CanvasGroup> group = The<CanvasGroup>("interface");
    for (const std::optional<Key> key : {std::optional<Key>(), {Key::Enter}, {Key::Escape}}) {
        constexpr int RestingThumb = 1;
        FingerDown({5, 300}, RestingThumb);
        Press("hide");
        FingerUp({5, 300}, RestingThumb);
        StepSeconds(1);
        EXPECT_EQ(group->Alpha(), 0);
        key ? PressKey(*key) : Tap(Labelled("40%"));
        StepSeconds(0.3f);
        EXPECT_EQ(group->Alpha(), 1);
        EXPECT_EQ(TakeReport(), "shown again");
        EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::OK));
    }

    Press("hide");
    Open("Gauges");
    EXPECT_THAT(ToastStandIn::Instance().Requests(), IsEmpty());
    PressKey(Key::Escape);
    EXPECT_THAT(ToastStandIn::Instance().Requests(), SizeIs(1))
        << "after the screen has closed, the back key must work as usual";
    EXPECT_THAT(sounds.Take(), IsEmpty());
}

TEST_F(ScreenFitTest, AtMostFiveTapEffectsAreShownAtOnce)
{
    const Ref<Node> controller = Instantiate(Layouts::Load("ScreenTapEffectController"), nullptr);
    Open("ScreenFit");
    for (int tap = 0; tap < 6; ++tap)
        TapAt({100.0f + tap * 100, 20});
    const auto effects = controller->FindAll<Particles>();
    ASSERT_EQ(effects.size(), 5);
    EXPECT_EQ(effects[0]->GetRect()->WorldPosition().XY(), (Vector2{600, 20}));
    EXPECT_GT(effects[0]->Count(), 0);
    EXPECT_TRUE(Named("sign"));
    StepSeconds(0.6f);
    EXPECT_FALSE(Named("sign"));

    Press("sparkle");
    TapAt({100, 20});
    EXPECT_THAT(controller->FindAll<Particles>(), IsEmpty());
}

} // namespace
