#include "debug/gallery/testing/ReportingPageTest.h"
#include "engine/widgets/KeyFocus.h"
#include "engine/widgets/Toggle.h"
#include "ui/gauges/Gauge.h"
#include "ui/gauges/Indicator.h"
#include "ui/gauges/SeekBar.h"
#include "ui/gauges/UsingNumberGauge.h"
#include "ui/tabs/ToggleExtensions.h"

namespace {

using testing::ElementsAre;

class GaugesTest : public ReportingPageTest {
protected:
    GaugesTest() { Open("Gauges"); }

    static Vector2 PointOn(Ref<Slider> slider, float fraction)
    {
        const Box track = slider->GetNode()->AtPath("track")->GetRect()->WorldBounds();
        return {track.Left() + track.width * fraction, track.Center().y};
    }
};

TEST_F(GaugesTest, TheBarsWidthMatchesTheFillAmount)
{
    const auto gauge = Show(R"(<Node><Gauge style="gauge" size="420 20"/></Node>)")->Find<Gauge>();
    const auto bar = gauge->GetNode()->AtPath("bar");

    for (const auto [amount, width] : {std::pair{0.001f, 0.42f}, {0.5f, 210.0f}, {7.0f, 420.0f}}) {
        gauge->SetFillAmount(amount);
        EXPECT_TRUE(bar->IsActive());
        EXPECT_NEAR(bar->GetRect()->Width(), width, 0.01f);
        EXPECT_NEAR(bar->GetRect()->WorldBounds().Left(), gauge->GetRect()->WorldBounds().Left(), 0.01f);
    }
    for (const float nothing : {0.0f, -1.0f, NAN}) {
        gauge->SetFillAmount(nothing);
        EXPECT_FALSE(bar->IsActive());
    }
}

TEST_F(GaugesTest, LabelsAndNumbersFollowTheSlider)
{
    EXPECT_TRUE(Shows("3 顆電池"));
    TapAt(PointOn(The<Slider>("amount"), 0.7f));
    EXPECT_TRUE(Shows("7 顆電池"));

    std::vector<std::string> numbers;
    for (const auto& gauge : Named("numberGauges")->FindAll<UsingNumberGauge>()) {
        EXPECT_FLOAT_EQ(gauge->FillAmount(), 0.7f);
        numbers.push_back(gauge->GetNode()->Find<Label>()->Text());
        gauge->SetData(0, 0, true);
        EXPECT_EQ(gauge->FillAmount(), 0);
    }
    EXPECT_THAT(numbers, ElementsAre("7/10", "3", "0.75"));
}

TEST_F(GaugesTest, TappingABlockedValueSelectsTheNearestAllowedOne)
{
    const Ref<Slider> slider = The<Slider>("scale");
    const auto labels = Named("scale")->FindAll<Label>();
    ASSERT_EQ(labels.size(), 6);
    for (int number = 0; number < 6; ++number) {
        EXPECT_EQ(labels[number]->Text(), std::to_string(number));
        EXPECT_NEAR(CenterOf(labels[number]).x, PointOn(slider, number / 5.0f).x, 0.1f);
    }
    EXPECT_NEAR(CenterOf(Named("cannot")).x, PointOn(slider, 0.2f).x, 0.1f);

    EXPECT_EQ(slider->Value(), 2);
    TapAt(PointOn(slider, 0.8f));
    EXPECT_EQ(TakeReport(), "scale: 4");
    TapAt(PointOn(slider, 0.2f));
    EXPECT_EQ(TakeReport(), "scale: 2");
}

TEST_F(GaugesTest, ASeekBarIgnoresThePlaybackWhileItsHandleIsHeld)
{
    const Ref<SeekBar> bar = The<SeekBar>("seek");
    FingerDown(PointOn(bar, 0.6f));
    FingerMove(PointOn(bar, 0.8f));
    StepSeconds(1);
    EXPECT_NEAR(bar->Value(), 80, 0.01f);
    EXPECT_EQ(TakeReport(), "");
    FingerUp(PointOn(bar, 0.8f));
    EXPECT_EQ(TakeReport(), "seek: 80 s");
    StepSeconds(1);
    EXPECT_NEAR(bar->Value(), 81, 0.1f);

    TapAt(PointOn(bar, 0.1f));
    EXPECT_EQ(TakeReport(), "seek: 10 s");
    KeyFocus::Set(bar);
    PressKey(Key::Right);
    EXPECT_EQ(TakeReport(), "seek: 15 s");
}

TEST_F(GaugesTest, AnIndicatorShowsOneDotForEachPage)
{
    const Ref<Indicator> indicator = The<Indicator>("dots");
    const auto dots = [&] { return indicator->GetNode()->FindAll<Toggle>(); };
    Press("previous");
    EXPECT_EQ(ToggleExtensions::GetOnIndex(dots()), 4);

    indicator->SetUp(3);
    EXPECT_EQ(dots().size(), 3);
    for (const int outside : {-1, 4, 9})
        indicator->MoveTo(outside);
    Tap(dots()[2]);
    EXPECT_EQ(ToggleExtensions::GetOnIndex(dots()), 0);

    indicator->SetUp(1);
    EXPECT_FALSE(Named("dots"));
}

} // namespace
