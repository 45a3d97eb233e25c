#include "engine/graphics/Graphic.h"
#include "engine/layout/Layouts.h"
#include "engine/motion/TimelinePlayer.h"
#include "engine/motion/clips/MotionFiles.h"
#include "engine/testing/EngineTest.h"

namespace {

class TracksTest : public EngineTest {
protected:
    // Builds a TimelinePlayer whose timeline contains this track. Returns the graphic that the track controls.
    Ref<Graphic> Build(const std::string& track, const std::string& graphic)
    {
        MotionFiles::Define("Show", R"(<Clips><Timeline name="Show" length="9">)" + track + "</Timeline></Clips>");
        const std::string layout =
            R"(<TimelinePlayer timeline="Show"><)" + graphic + R"( name="cover"/></TimelinePlayer>)";
        director = Instantiate(Layouts::Parse<TimelinePlayer>(layout), Node::New());
        return director->GetNode()->Find<Graphic>();
    }

    void JumpTo(float seconds)
    {
        director->SetTime(seconds);
        director->Sample();
    }

    Ref<TimelinePlayer> director;
};

TEST_F(TracksTest, AFaderKeepsItsLastValueBetweenClips)
{
    const std::string clips =
        R"(<Fade at="1" length="2" _fadeType="FadeIn"/><Fade at="4" length="1" _fadeType="FadeOut"/>)";
    const std::tuple<std::string, std::string, bool> cases[] = {
        {"GraphicFaderTrack", "Image", true},
        {"SpriteFaderTrack", "Sprite", true},
        {"GraphicFaderTrack", "Sprite", false},
        {"SpriteFaderTrack", "Image", false},
    };
    for (const auto& [track, graphic, fits] : cases) {
        const Ref<Graphic> cover = Build("<" + track + R"( target="cover">)" + clips + "</" + track + ">", graphic);
        for (const auto [time, alpha] : {std::pair{2.0f, 0.5f}, {0, 1}, {3.5f, 0}, {4.25f, 0.25f}, {8, 1}}) {
            JumpTo(time);
            EXPECT_EQ(cover->Alpha(), fits ? alpha : 1) << track << " on " << graphic << " at " << time;
        }
    }
}

TEST_F(TracksTest, AGraphicIsEnabledFromTheStartOfAClipUpToItsEnd)
{
    const Ref<Graphic> cover = Build(
        R"(<GraphicActivationTrack target="cover"><On at="1" length="1"/><On at="3" length="1"/></GraphicActivationTrack>)",
        "Image");
    for (const auto [time, isOn] : {std::pair{0.0f, false}, {1, true}, {1.99f, true}, {2, false}, {3, true}}) {
        JumpTo(time);
        EXPECT_EQ(cover->IsEnabled(), isOn) << time;
    }
}

// Some timelines use tracks that only the game defines, so this test cannot be in the engine.
TEST_F(TracksTest, EveryClipAndTimelineOfTheGameCanBeRead)
{
    const Ref<TimelinePlayer> player = Make<TimelinePlayer>();
    ASSERT_FALSE(MotionFiles::Names().empty());
    for (const std::string& file : MotionFiles::Names()) {
        MotionFiles::FindClips(file);
        for (const std::string& timeline : MotionFiles::TimelinesIn(file))
            player->SetTimeline(timeline);
    }
}

} // namespace
