#include "assets/sound/players/MusicPlayer.h"
#include "assets/sound/players/RodArudizu.h"
#include "assets/sound/players/SEPlayer.h"
#include "assets/sound/players/VoicePlayer.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/testing/EngineTest.h"

namespace Orvel::Sound {
namespace {

using namespace TestSounds;

class SheetPlayersTest : public EngineTest {
protected:
    SheetPlayersTest() { InstallSheet("sheet", {{0, "soft", 0.25f, 1000}, {1, "loud", 0.5f, 1000}}); }
};

TEST_F(SheetPlayersTest, SeveralCuesOfASheetCanPlayTogether)
{
    SingleAcbPlayer player("sheet");
    const Playback looping = player.Play("soft", true);
    const Playback once = player.Play("loud");
    Step();
    EXPECT_EQ(OutputLevel(), 0.75f);

    Await(RodArudizu::WaitFinishedAsync(once));
    EXPECT_NEAR(Clock::Time(), 1, 0.001);
    Step(10);
    EXPECT_EQ(OutputLevel(), 0.25f);

    CancelSource cancel;
    const Task<> wait = RodArudizu::WaitFinishedAsync(looping, cancel.Token());
    cancel.Cancel();
    EXPECT_TRUE(wait.IsCancelled());

    player.Dispose();
    EXPECT_TRUE(looping.IsFinished());
    EXPECT_TRUE(player.Play("soft").IsFinished());
}

TEST_F(SheetPlayersTest, ANewVoiceLineStopsThePreviousLine)
{
    VoicePlayer player("sheet");
    const Playback first = player.Play("loud");
    Step(20);
    EXPECT_NEAR(player.GetRms(), 0.5f, 0.001f);

    player.Play("soft");
    EXPECT_TRUE(first.IsFinished());
    Step(20);
    EXPECT_NEAR(player.GetRms(), 0.25f, 0.001f);
}

TEST_F(SheetPlayersTest, AStoppedSoundEffectFadesOut)
{
    SEPlayer player("sheet");
    const Playback playback = player.Play("loud", true);
    Step();
    player.SetFadeTime(200);
    player.Stop();

    Step(11);
    EXPECT_FALSE(playback.IsFinished());
    Step(2);
    EXPECT_TRUE(playback.IsFinished());
}

TEST_F(SheetPlayersTest, TheMusicClockIsDelayedByTheLatency)
{
    MusicPlayer player;
    player.Latency = 0.1f;
    const Task<> song = player.Play("sheet", 0);
    Step(5);
    EXPECT_EQ(player.Time, 0);
    Step(25);
    EXPECT_FLOAT_EQ(player.Time, 0.4f);
    EXPECT_FLOAT_EQ(player.NormalizedTime(), 0.4f);

    player.Latency = 0.3f;
    Step(6);
    EXPECT_FLOAT_EQ(player.Time, 0.4f);
    Await(song);
    EXPECT_FLOAT_EQ(player.Time, 0.7f);
}

TEST_F(SheetPlayersTest, PlayingEndsWhenASongIsStoppedReplacedOrMissing)
{
    MusicPlayer player;
    const Task<> replaced = player.Play("sheet", 0);
    const Task<> stopped = player.Play("sheet", 1, 0.5f);
    Await(replaced, 0.1f);
    Step(6);
    EXPECT_FLOAT_EQ(player.Time, 0.6f);
    EXPECT_EQ(OutputLevel(), 0.5f);

    player.Stop();
    Await(stopped, 0.1f);
    Await(player.Play("missing", 0), 0.1f);
    EXPECT_EQ(player.NormalizedTime(), 0);
}

} // namespace
} // namespace Orvel::Sound
