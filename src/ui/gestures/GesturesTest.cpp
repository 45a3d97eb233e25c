#include "debug/gallery/testing/ReportingPageTest.h"
#include "engine/app/Screen.h"
#include "ui/gestures/ZoomDetector.h"

namespace {

constexpr float Inch = 100;

class GesturesTest : public ReportingPageTest {
protected:
    GesturesTest()
    {
        Screen::SetDotsPerInch(Inch);
        Open("Gestures");
        zoom = The<ZoomDetector>("zoom");
        place = Named("place")->GetRect();
        middle = CenterOf(zoom);
        covering = zoom->GetRect()->Height() / 1080;
    }

    void Pinch(float inches)
    {
        FingerDown(middle - Vector2{50, 0}, 0);
        FingerDown(middle + Vector2{50, 0}, 1);
        FingerMove(middle + Vector2{50 + inches * Inch, 0}, 1);
        FingerUp(middle + Vector2{50 + inches * Inch, 0}, 1);
        FingerUp(middle - Vector2{50, 0}, 0);
    }

    Ref<ZoomDetector> zoom;
    Ref<Rect> place;
    Vector2 middle;
    float covering;
};

TEST_F(GesturesTest, ASwipeIsReportedOnceWithItsDirection)
{
    const Vector2 start = CenterOf(Named("swipe"));
    const std::pair<Vector2, const char*> cases[] = {
        {{-1.1f, 0}, "swipe: Left"}, {{1.1f, 0.5f}, "swipe: Right"},
        {{0.9f, 1.2f}, "swipe: Up"}, {{1.5f, -1.1f}, "swipe: Down"},
        {{0.9f, 0.9f}, ""},
    };
    for (const auto& [inches, report] : cases) {
        FingerDown(start);
        FingerMove(start + inches * Inch);
        EXPECT_EQ(TakeReport(), report);
        FingerMove(start + inches * Inch * 1.05f);
        FingerUp(start + inches * Inch * 1.05f);
        EXPECT_EQ(TakeReport(), "");
    }
    TapAt(start);
    EXPECT_EQ(TakeReport(), "push");
}

TEST_F(GesturesTest, PinchWheelAndKeysZoomWithinTheLimits)
{
    EXPECT_FLOAT_EQ(place->Scale().x, covering);
    Pinch(0.04f);
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), covering);
    Pinch(1);
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), covering + 0.3f);
    EXPECT_TRUE(The<ScrollView>("map")->IsHorizontal());
    PressKey(Key{'+'});
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), covering + 0.6f);
    TurnWheel(zoom, 5);
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), 1.5f);
    TurnWheel(zoom, -9);
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), covering);

    TakeReport();
    zoom->SetGesturesEnabled(false);
    Pinch(1);
    TurnWheel(zoom, 1);
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), covering);
    EXPECT_EQ(TakeReport(), "");
}

TEST_F(GesturesTest, SlowAndQuickPinchesZoomEquallyFar)
{
    FingerDown(middle - Vector2{50, 0}, 0);
    FingerDown(middle + Vector2{50, 0}, 1);
    for (int frame = 0; frame < 120; ++frame)
        FingerMove(middle + Vector2{frame % 2 ? 50.0f : 54.0f, 0}, 1);
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), covering);

    for (int hundredths = 1; hundredths <= 100; ++hundredths)
        FingerMove(middle + Vector2{50 + 0.01f * static_cast<float>(hundredths) * Inch, 0}, 1);
    EXPECT_NEAR(zoom->CurrentZoom(), covering + 0.3f, 0.016f);
}

TEST_F(GesturesTest, APinchDoesNotPressTheButtonBelow)
{
    const Ref<Button> somebody = Node::New("somebody", place->GetNode())->Add<Button>();
    somebody->GetRect()->SetSize(place->Size());
    int clicks = 0;
    somebody->OnClick.Add(somebody.Get(), [&] { ++clicks; });
    Pinch(1);
    EXPECT_EQ(clicks, 0);
    TapAt(middle);
    EXPECT_EQ(clicks, 1);
}

TEST_F(GesturesTest, AButtonInFrontCanBePressedWhileAThumbRestsOnTheContent)
{
    const Vector2 closer = CenterOf(Named("closer"));
    const Vector2 roll{0.08f * Inch, 0};
    FingerDown(middle);
    FingerDown(closer, 1);
    FingerMove(closer + roll, 1);
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), covering);
    FingerUp(closer + roll, 1);
    StepSeconds(1.1f);
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), 1.5f);
}

TEST_F(GesturesTest, ZoomingKeepsThePointUnderThePointerInPlace)
{
    Screen::SetSize(1280, 720); // from here on, a unit is not the same as a screen pixel
    Step();
    middle = CenterOf(zoom);
    const auto spotUnderPointer = [&] { return place->Bounds().FractionOf(ToLocal(*place, middle)); };
    const Vector2 spot = spotUnderPointer();
    TurnWheel(zoom, 2);
    StepSeconds(1.5f);
    EXPECT_NEAR(place->Scale().x, covering + 0.6f, 0.002f);
    EXPECT_LT(Distance(spotUnderPointer(), spot), 0.001f);

    Drag(middle, {900, -600});
    TurnWheel(zoom, -2);
    for (int frame = 0; frame < 60; ++frame, Step()) {
        EXPECT_LT(place->WorldBounds().Left(), zoom->GetRect()->WorldBounds().Left() + 0.1f);
        EXPECT_GT(place->WorldBounds().Top(), zoom->GetRect()->WorldBounds().Top() - 0.1f);
    }
}

TEST_F(GesturesTest, AZoomedPictureFillsTheWindowAfterAResize)
{
    zoom->ZoomTo(covering + 0.1f, 0.5f);
    Step();
    Screen::SetSize(1440, 1080);
    StepSeconds(1);
    EXPECT_NEAR(place->WorldBounds().height, zoom->GetRect()->WorldBounds().height, 0.1f);
    EXPECT_NEAR(place->WorldBounds().Top(), zoom->GetRect()->WorldBounds().Top(), 0.1f);
}

TEST_F(GesturesTest, AnAutomaticZoomStopsWhenThePlayerDrags)
{
    Press("closer");
    StepSeconds(1.1f);
    EXPECT_FLOAT_EQ(zoom->CurrentZoom(), 1.5f);

    Press("reset");
    Press("closer");
    FingerDown(middle);
    FingerMove(middle + Vector2{40, 0});
    const float reached = zoom->CurrentZoom();
    StepSeconds(1);
    EXPECT_EQ(zoom->CurrentZoom(), reached);
    EXPECT_LT(reached, 1);

    zoom->ZoomTo(1.2f, -1);
    EXPECT_EQ(zoom->CurrentZoom(), 1.2f);
    EXPECT_LT(place->Scale().x, 1);
}

} // namespace
