#include "engine/audio/Audio.h"

#include "core/Files.h"
#include "core/Places.h"
#include "engine/audio/AudioPlayer.h"
#include "engine/audio/CueSheets.h"
#include "engine/audio/device/SoundOutput.h"
#include "engine/audio/mixer/Mixer.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/testing/EngineTest.h"

#include <thread>

namespace Engine {
namespace {

using namespace TestSounds;

class AudioTest : public EngineTest {
protected:
    Playback Play(std::shared_ptr<const CueSheet> sheet)
    {
        player.SetCue(std::move(sheet), 0);
        return player.Start();
    }

    float LevelOf(std::shared_ptr<const CueSheet> sheet)
    {
        player.Stop();
        Play(std::move(sheet));
        Step();
        return OutputLevel();
    }

    AudioPlayer player;
};

TEST_F(AudioTest, TheGamesTimeScaleDoesNotChangeASongsSpeed)
{
    constexpr std::uint64_t Key = 77;
    InstallSheet("music/song",
                 CueSheetBuilder().Add({.Coding = CueCoding::Opus, .IsEndless = true}, Sine(220, 2000)).Build(Key));
    player.SetStartPositionMs(500);
    player.UseStretchPool();
    Clock::SetScale(0);
    const Playback song = Play(CueSheets::Open("music/song", Key));

    for (int frame = 1; frame <= 60 * 60; ++frame) {
        Step();
        ASSERT_EQ(song.PlayedSamples(), 566 * SamplesPerMs + frame * 800);
    }
    EXPECT_EQ(song.PositionMs(), 60'566);
    EXPECT_NEAR(player.Loudness(), 0.35f, 0.05f);

    Clock::SetTargetRate(30);
    Step(30);
    EXPECT_EQ(song.PositionMs(), 61'566);
}

TEST_F(AudioTest, TheSpectrumPeaksAtTheFrequencyOfATone)
{
    EXPECT_THAT(Audio::MasterSpectrum().Levels, testing::Each(1));
    InstallSheet("tone", CueSheetBuilder().Add({}, Sine(64 * 24'000.0f / 512, 200)).Build());
    Play(CueSheets::Open("tone"));
    Step(3);

    const auto levels = Audio::MasterSpectrum().Levels;
    EXPECT_NEAR(levels[64], 16384, 10);
    EXPECT_LT(std::max(levels[60], levels[68]), 10);
}

TEST_F(AudioTest, ACaptureContainsEverySampleExactlyOnce)
{
    const Waveform sound = Sine(331, 1000);
    InstallSheet("tone", CueSheetBuilder().Add({}, sound).Build());
    Step(7);
    std::vector<StereoSample> captured;
    const Subscription capture = Audio::Capture(Owner::Program(), [&](Audio::CaptureBlock block) {
        EXPECT_EQ(block.size(), 512u);
        captured.insert(captured.end(), block.begin(), block.end());
    });
    Play(CueSheets::Open("tone"));
    Step(10);
    capture.End();
    Step(10);

    ASSERT_EQ(captured.size(), 15 * 512u);
    for (std::size_t i = 0; i < captured.size(); ++i)
        ASSERT_NEAR(captured[i].Right, sound.Samples[i], 1e-4f) << i;
}

TEST_F(AudioTest, ADownloadedSheetIsPreferredToThePackagedSheet)
{
    const TemporaryFolder packaged;
    Places::SetPackagedFolder(packaged.Path());
    WriteFile(packaged.Path() / "plain/bgm/title.acb", BuildSheet({{.Level = 0.25f}}));
    const auto sheet = CueSheets::Open("bgm/title");
    EXPECT_EQ(LevelOf(sheet), 0.25f);

    InstallSheet("bgm/title", {{.Level = 0.5f}});
    EXPECT_EQ(LevelOf(CueSheets::Open("bgm/title")), 0.25f);
    CueSheets::Reload("bgm/title");
    EXPECT_EQ(LevelOf(sheet), 0.5f);
}

TEST_F(AudioTest, ClosingASheetStopsItsSounds)
{
    InstallSheet("shared", {{}}, 5);
    auto first = CueSheets::Open("shared", 5);
    auto second = CueSheets::Open("shared", 0);
    EXPECT_EQ(first, second);
    const Playback playback = Play(first);

    first = second = nullptr;
    EXPECT_FALSE(playback.IsFinished());
    player.SetCue(nullptr);
    EXPECT_TRUE(playback.IsFinished());
    EXPECT_EQ(CueSheets::Find("shared"), nullptr);
}

TEST_F(AudioTest, AMissingSheetIsNullAndAWrongKeyThrows)
{
    EXPECT_EQ(CueSheets::Open("missing"), nullptr);

    InstallSheet("locked", {{}}, 5);
    EXPECT_THROW((void)CueSheets::Open("locked", 6), std::runtime_error);

    InstallSheet("outside", {LevelCue{}});
    EXPECT_EQ(CueSheets::Open("../plain/outside"), nullptr);
    ExpectError("../plain/outside");
}

// SDL's driver "dummy" has a device that plays nothing. A driver "none" does not exist, so no device can be opened.
class SoundOutputTest : public testing::TestWithParam<const char*> {};
INSTANTIATE_TEST_SUITE_P(Drivers, SoundOutputTest, testing::Values("dummy", "none"));

TEST_P(SoundOutputTest, RunsTheMixerInRealTime)
{
    setenv("SDL_AUDIODRIVER", GetParam(), true);
    Mixer mixer;
    SoundOutput output(mixer);
    EXPECT_EQ(AudioDevice::Open() != nullptr, GetParam() == std::string_view("dummy"));

    const auto start = std::chrono::steady_clock::now();
    const auto elapsed = [&] { return std::chrono::steady_clock::now() - start; };
    while (mixer.HeardTime() < 100 * SamplesPerMs && elapsed() < std::chrono::seconds(10)) {
        output.FollowRealTime(std::chrono::steady_clock::now());
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    EXPECT_GE(mixer.HeardTime(), 100 * SamplesPerMs);
    EXPECT_GT(elapsed(), std::chrono::milliseconds(70));
}

TEST(SoundOutput, FollowsTheSystemClockWithoutAnAudioDevice)
{
    setenv("SDL_AUDIODRIVER", "none", true);
    Mixer mixer;
    SoundOutput output(mixer);
    SoundOutput::Moment now = std::chrono::steady_clock::now();
    output.FollowRealTime(now);
    for (int frame = 1; frame <= 600; ++frame) {
        output.FollowRealTime(now += std::chrono::microseconds(16'667));
        ASSERT_NEAR(mixer.HeardTime(), frame * SampleRate / 60, SamplesPerMs);
    }
    output.FollowRealTime(now += std::chrono::hours(8));
    EXPECT_EQ(mixer.HeardTime() / SampleRate, 11);
}

} // namespace
} // namespace Engine
