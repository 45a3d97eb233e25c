#include "assets/sound/players/BGMPlayer.h"

#include "engine/audio/CueSheets.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/testing/EngineTest.h"

namespace Orvel::Sound {
namespace {

using namespace TestSounds;
using testing::ElementsAre;

class BGMPlayerTest : public EngineTest {
protected:
    BGMPlayerTest()
    {
        for (const char* name : {"A", "B", "C"})
            InstallSheet(
                name, {{.Id = 0, .LengthMs = Cue::Endless}, {.Id = 1, .LengthMs = 2000}, {.Id = 2, .LengthMs = 300}});
        player.SetFadeTime(500);
    }

    static std::string OpenSheets()
    {
        std::string names;
        for (const char* name : {"A", "B", "C"})
            names += CueSheets::Find(name) ? name : "";
        return names;
    }

    BGMPlayer player;
};

TEST_F(BGMPlayerTest, StartsTheSameCueAgainOnlyAfterAStop)
{
    player.Replay();
    EXPECT_TRUE(player.Play("A", 0));
    EXPECT_FALSE(player.Play("A", 0));
    StepSeconds(1);
    player.Replay();
    EXPECT_THAT(PlayingCueIds(), ElementsAre(0));

    player.Stop();
    player.Replay();
    EXPECT_THAT(PlayingCueIds(), ElementsAre(0, 0));
    StepSeconds(1);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(0));
}

TEST_F(BGMPlayerTest, KeepsTheCurrentAndThePreviousCueSheetOpen)
{
    const std::pair<const char*, const char*> steps[] = {
        {"A", "A"}, {"B", "AB"}, {"A", "AB"}, {"C", "AC"}, {"B", "BC"}};
    for (const auto& [sheet, open] : steps) {
        player.Play(sheet, 0);
        player.Play(sheet, 1);
        EXPECT_EQ(OpenSheets(), open) << "after " << sheet;
    }
}

TEST_F(BGMPlayerTest, AMissingCueDoesNotInterruptTheCurrentMusic)
{
    InstallSheet("locked", {{}}, 99);
    player.Play("A", 0);
    player.Play("B", 1);

    EXPECT_FALSE(player.Play("missing", 0));
    EXPECT_FALSE(player.Play("C", 9));
    EXPECT_FALSE(player.Play("locked", 0, 98));
    ExpectError("locked");

    EXPECT_EQ(player.CurrentCue().SheetName, "B");
    EXPECT_EQ(OpenSheets(), "AB");
    StepSeconds(2.5f);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(1));
}

TEST_F(BGMPlayerTest, ALoopedCueCrossFadesFromItsEndToItsStart)
{
    player.Play("A", 1);
    for (int round = 0; round < 3; ++round) {
        Step(60);
        player.TogglePause(true);
        StepSeconds(10);
        player.TogglePause(false);
        Step(29);
        EXPECT_THAT(PlayingCueIds(), ElementsAre(1));
        Step();
        EXPECT_THAT(PlayingCueIds(), ElementsAre(1, 1));
    }

    player.Stop();
    StepSeconds(3);
    EXPECT_THAT(PlayingCueIds(), ElementsAre());
}

TEST_F(BGMPlayerTest, RepeatsAVeryShortCueWithoutFading)
{
    player.Play("A", 2);
    for (int frame = 1; frame < 100; ++frame) {
        Step();
        ASSERT_THAT(PlayingCueIds(), ElementsAre(2));
        if (frame > 18)
            ASSERT_EQ(OutputLevel(), 0.5f) << frame;
    }
}

TEST_F(BGMPlayerTest, NeverRestartsAnEndlessCue)
{
    player.Play("A", 1);
    player.Play("A", 0);
    StepSeconds(0.5f);
    for (int frame = 0; frame < 200; ++frame) {
        Step();
        ASSERT_EQ(OutputLevel(), 0.5f);
    }
}

} // namespace
} // namespace Orvel::Sound
