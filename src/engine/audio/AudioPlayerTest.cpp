#include "engine/audio/AudioPlayer.h"

#include "engine/audio/mixer/Mixer.h"
#include "engine/audio/sheet/CueSheet.h"
#include "engine/audio/testing/TestSounds.h"

namespace Engine {
namespace {

using namespace TestSounds;
using Status = AudioPlayerStatus;

// Plays on a mixer without an audio device. Hear() renders the next samples, and tells the mixer that they have been
// heard.
class AudioPlayerTest : public testing::Test {
protected:
    static std::shared_ptr<CueSheet> SheetOf(const Waveform& sound, const CueOptions& options = {})
    {
        return std::make_shared<CueSheet>(CueSheetFile::Read(CueSheetBuilder().Add(options, sound).Build(), 0));
    }

    Playback Play(const Waveform& sound, const CueOptions& options = {})
    {
        player.SetCue(SheetOf(sound, options), options.Id);
        return player.Start();
    }

    std::vector<StereoSample> Hear(int milliseconds)
    {
        std::vector<StereoSample> samples(milliseconds * SamplesPerMs);
        mixer.Render(samples);
        mixer.SetHeardTime(mixer.RenderedTime());
        return samples;
    }

    float LevelAfter(int milliseconds) { return Hear(milliseconds).back().Left; }

    Mixer mixer;
    AudioPlayer player{mixer};
};

TEST_F(AudioPlayerTest, TheStatusGoesFromPreparingToPlayingToEnded)
{
    EXPECT_EQ(player.Status(), Status::Stop);
    const Playback playback = Play(Level(0.5f, 100));
    EXPECT_EQ(player.Status(), Status::Prep);
    EXPECT_EQ(playback.Status(), PlaybackStatus::Prep);

    EXPECT_THAT(Hear(99), testing::Each(StereoSample{0.5f, 0.5f}));
    EXPECT_EQ(player.Status(), Status::Playing);
    EXPECT_EQ(playback.Status(), PlaybackStatus::Playing);

    EXPECT_EQ(LevelAfter(20), 0);
    EXPECT_EQ(player.Status(), Status::PlayEnd);
    EXPECT_TRUE(playback.IsFinished());
    EXPECT_EQ(playback.PositionMs(), 100);

    player.Stop();
    EXPECT_EQ(player.Status(), Status::Stop);
}

TEST_F(AudioPlayerTest, IsSilentWithoutSheetOrCue)
{
    for (const auto& sheet : {std::shared_ptr<CueSheet>(), SheetOf(Level(0.5f, 100), {.Id = 1})}) {
        player.SetCue(sheet, 0);
        const Playback playback = player.Start();
        playback.Pause();
        playback.Stop();
        player.Apply(playback);

        EXPECT_TRUE(playback.IsFinished());
        EXPECT_EQ(playback.PositionMs(), 0);
        EXPECT_EQ(player.Status(), Status::Error);
    }
}

TEST_F(AudioPlayerTest, ReportsThePositionThatThePlayerHearsNow)
{
    Hear(30);
    player.SetStartPositionMs(400);
    const Playback playback = Play(Level(0.5f, 1000));
    std::vector<StereoSample> ahead(50 * SamplesPerMs);
    mixer.Render(ahead);
    EXPECT_EQ(playback.PositionMs(), 0);

    mixer.SetHeardTime(30 * SamplesPerMs + 1001);
    EXPECT_EQ(playback.PlayedSamples(), 400 * SamplesPerMs + 1001);
    mixer.SetHeardTime(30 * SamplesPerMs);
    EXPECT_EQ(playback.PositionMs(), 420);
    // No more samples are rendered, as when the device has stopped requesting them. The position then runs on for at
    // most Mixer::LongestLead.
    mixer.SetHeardTime(85 * SamplesPerMs);
    EXPECT_EQ(playback.PositionMs(), 455);
    mixer.SetHeardTime(SampleRate);
    EXPECT_EQ(playback.PositionMs(), 470);
}

TEST_F(AudioPlayerTest, CanReportThePositionOfHalfASecondAgo)
{
    const Playback playback = Play(Level(0.5f, 2000));
    std::array<StereoSample, SamplesPerMs> block;
    for (int i = 0; i < 1000; ++i)
        mixer.Render(block);
    mixer.SetHeardTime(501 * SamplesPerMs);
    EXPECT_EQ(playback.PlayedSamples(), 501 * SamplesPerMs);
}

// Voices that have ended are freed once a frame, because the audio device's thread must not wait for the heap.
TEST_F(AudioPlayerTest, FreesAnEndedSoundOnlyInTheNextFrame)
{
    std::weak_ptr<const Cue> cue;
    {
        const auto sheet = SheetOf(Level(0.5f, 10));
        cue = sheet->Find(0);
        player.SetCue(cue.lock());
        player.Start();
        player.SetCue(nullptr);
        player.Stop();
    }
    std::vector<StereoSample> samples(100 * SamplesPerMs);
    mixer.Render(samples);
    EXPECT_FALSE(cue.expired());
    mixer.SetHeardTime(mixer.RenderedTime());
    EXPECT_TRUE(cue.expired());
}

TEST_F(AudioPlayerTest, APausedSoundContinuesAtTheSamePosition)
{
    const Playback playback = Play(Level(0.5f, 1000));
    const std::function<void(bool)> ways[] = {[&](bool on) { playback.Pause(on); }, [&](bool on) { player.Pause(on); }};
    for (const auto& pause : ways) {
        Hear(100);
        const int position = playback.PositionMs();
        pause(true);
        EXPECT_EQ(LevelAfter(2000), 0);
        EXPECT_TRUE(playback.IsPaused());
        EXPECT_EQ(playback.PositionMs(), position);

        pause(false);
        std::vector<StereoSample> notYetHeard(20 * SamplesPerMs);
        mixer.Render(notYetHeard);
        EXPECT_EQ(playback.PositionMs(), position);
        EXPECT_EQ(LevelAfter(30), 0.5f);
        EXPECT_EQ(playback.PositionMs(), position + 50);
    }
}

TEST_F(AudioPlayerTest, PausingStoppingAndFilteringCauseNoClicks)
{
    player.SetStartPositionMs(100);
    const Playback playback = Play(Level(0.5f, 1000));
    float last = 0;
    const auto filter = [&](bool isOn) {
        player.ResetParameters();
        player.Apply(playback);
        if (isOn)
            player.SetHighPass(0.5f);
        player.Apply(playback);
    };
    const std::function<void()> changes[] = {[] {},
                                             [&] { filter(true); },
                                             [&] { filter(true); },
                                             [&] { filter(false); },
                                             [&] { playback.Pause(); },
                                             [&] { playback.Pause(false); },
                                             [&] { player.SetVolume(0); },
                                             [&] { player.SetVolume(1); },
                                             [&] { mixer.SetCategoryVolume(0, 0.1f); },
                                             [&] { playback.Stop(); }};
    for (const auto& change : changes) {
        change();
        for (const StereoSample sample : Hear(20))
            ASSERT_NEAR(sample.Left, std::exchange(last, sample.Left), 0.01f);
    }
    EXPECT_EQ(last, 0);
}

TEST_F(AudioPlayerTest, LoopsBetweenTheLoopPoints)
{
    Waveform steps = Level(0.125f, 30);
    std::fill(steps.Samples.begin() + 480, steps.Samples.end(), 0.25f);
    std::fill(steps.Samples.begin() + 720, steps.Samples.end(), 0.5f);
    std::fill(steps.Samples.begin() + 960, steps.Samples.end(), 0.75f);
    const Playback playback = Play(steps, {.IsEndless = true, .LoopStart = 480, .LoopEnd = 960});

    const auto heard = Hear(100);
    for (int i = 0; i < std::ssize(heard); ++i)
        ASSERT_EQ(heard[i].Left, steps.Samples[i < 480 ? i : 480 + i % 480]) << i;
    EXPECT_EQ(playback.PositionMs(), 100);

    player.Stop();
    player.SetLoop(true);
    player.SetStartPositionMs(75);
    Play(Level(0.5f, 30));
    EXPECT_EQ(LevelAfter(200), 0.5f);
}

TEST_F(AudioPlayerTest, TheVolumesOfAudioPlayerAndCategoryScaleEachSound)
{
    Play(Level(0.25f, 1000), {.Category = SoundCategory::Voice});
    const Playback hit = Play(Level(0.5f, 1000), {.Category = SoundCategory::Hit});
    EXPECT_EQ(LevelAfter(20), 0.75f);

    mixer.SetCategoryVolume(SoundCategory::Voice, 0.5f);
    EXPECT_EQ(LevelAfter(20), 0.625f);
    player.SetVolume(0.5f);
    EXPECT_EQ(LevelAfter(20), 0.3125f);
    hit.Stop();
    EXPECT_EQ(LevelAfter(20), 0.0625f);
    EXPECT_EQ(player.Status(), Status::Playing);
}

TEST_F(AudioPlayerTest, WithAFaderANewSoundReplacesTheOldOneGradually)
{
    player.SetFader(200, 200);
    const Playback first = Play(Level(0.5f, 2000));
    EXPECT_NEAR(LevelAfter(100), 0.5f * std::sqrt(0.5f), 0.001f);
    Hear(200);

    const Playback second = Play(Level(-0.25f, 2000));
    EXPECT_NEAR(LevelAfter(100), 0.25f * std::sqrt(0.5f), 0.001f);
    EXPECT_EQ(LevelAfter(120), -0.25f);
    EXPECT_TRUE(first.IsFinished());

    player.Stop();
    EXPECT_EQ(player.Status(), Status::Stop);
    EXPECT_LT(LevelAfter(100), -0.1f);
    EXPECT_EQ(LevelAfter(120), 0);
    EXPECT_TRUE(second.IsFinished());
}

TEST_F(AudioPlayerTest, ParametersAffectARunningSoundOnlyWhenApplied)
{
    const Playback playback = Play(Level(0.5f, 1000));
    player.SetPan(-45);
    EXPECT_EQ(Hear(20).back(), (StereoSample{0.5f, 0.5f}));
    player.Apply(playback);
    EXPECT_EQ(Hear(20).back(), (StereoSample{0.5f, 0}));

    player.SetVolume(0.5f);
    player.ResetParameters();
    player.Apply(playback);
    EXPECT_EQ(Hear(20).back(), (StereoSample{0.25f, 0.25f}));
}

TEST_F(AudioPlayerTest, TheHighPassFilterRemovesOnlyLowTones)
{
    player.SetHighPass(0.5f);
    for (const auto [hertz, share] : {std::pair(60.0f, 0.0f), {759.0f, 1.0f}, {8000.0f, 1.0f}}) {
        player.Stop();
        Play(Sine(hertz, 300));
        Hear(100);
        EXPECT_NEAR(RootMeanSquare(Hear(100)) / (0.5f * std::sqrt(0.5f)), share, 0.02f) << hertz;
    }
}

TEST_F(AudioPlayerTest, StretchingChangesTheSpeedButNotPitchOrLoudness)
{
    for (const float ratio : {0.5f, 0.9f, 1.25f, 2.0f}) {
        player.Stop();
        Hear(20);
        player.SetStretchRatio(ratio);
        const Playback playback = Play(Sine(220, 3000));
        const auto heard = Hear(1000);

        EXPECT_NEAR(playback.PositionMs(), 1000 / ratio, 1) << ratio;
        EXPECT_NEAR(Frequency(heard), 220, 2) << ratio;
        EXPECT_NEAR(RootMeanSquare(heard), 0.5f * std::sqrt(0.5f), 0.005f) << ratio;
    }
}

TEST_F(AudioPlayerTest, ReportsTheExactPositionAfterStretchingEnds)
{
    const Waveform sound = Sine(331, 2000);
    player.SetStretchRatio(0.8f);
    const Playback playback = Play(sound);
    Hear(500);
    player.SetStretchRatio(1);
    player.Apply(playback);
    Hear(100);

    const std::int64_t position = playback.PlayedSamples();
    const auto heard = Hear(10);
    for (int i = 0; i < std::ssize(heard); ++i)
        ASSERT_NEAR(heard[i].Left, sound.Samples[position + i], 1e-4f);
}

TEST_F(AudioPlayerTest, AFourthStretchedSoundStopsTheFirst)
{
    AudioPlayer other(mixer);
    other.SetCue(SheetOf(Level(0.1f, 1000)), 0);
    const Playback outside = other.Start();
    player.UseStretchPool();
    const Playback first = Play(Level(0.1f, 1000));
    EXPECT_EQ(first.PositionMs(), 0);
    Hear(100);
    EXPECT_EQ(first.PositionMs(), 166);

    const Playback second = player.Start();
    other.UseStretchPool();
    other.Start();
    EXPECT_FALSE(first.IsFinished());
    other.Start();
    EXPECT_TRUE(first.IsFinished());
    EXPECT_FALSE(second.IsFinished());
    EXPECT_FALSE(outside.IsFinished());
}

TEST_F(AudioPlayerTest, MeasuresItsLoudnessEvenWhenTheCategoryIsMuted)
{
    mixer.SetCategoryVolume(SoundCategory::Music, 0);
    player.SetPan(45);
    Play(Sine(440, 300));
    Hear(200);
    EXPECT_NEAR(player.Loudness(1), 0.5f * std::sqrt(0.5f), 0.01f);
    EXPECT_EQ(player.Loudness(0), 0);

    Hear(200);
    EXPECT_EQ(player.Loudness(1), 0);
}

TEST_F(AudioPlayerTest, TheEchoContinuesAfterTheSoundHasEnded)
{
    ASSERT_TRUE(mixer.SetEffectParameter(BusName::MixEcho, BusEffectKind::Echo, 0, 100));
    ASSERT_TRUE(mixer.SetEffectParameter(BusName::MixEcho, BusEffectKind::Echo, 1, 0.5f));
    player.SetSend(BusName::Master, 0);
    player.SetSend(BusName::MixEcho, 1);
    Play(Level(0.5f, 20));

    EXPECT_EQ(LevelAfter(10), 0);
    EXPECT_EQ(LevelAfter(100), 0.5f);
    EXPECT_EQ(LevelAfter(100), 0.25f);
    EXPECT_EQ(LevelAfter(50), 0);
    EXPECT_EQ(LevelAfter(50), 0.125f);
    EXPECT_FALSE(mixer.SetEffectParameter(BusName::MixEcho, BusEffectKind::Roll, 0, 100));
}

TEST_F(AudioPlayerTest, TheReverbFadesAwayAfterTheSoundHasEnded)
{
    player.SetSend(BusName::VoiceReverb, 1);
    Play(Sine(440, 100));
    Hear(150);

    EXPECT_GT(RootMeanSquare(Hear(100)), 0.01f);
    Hear(1200);
    EXPECT_LT(RootMeanSquare(Hear(100)), 0.0005f);
}

TEST_F(AudioPlayerTest, TheRollEffectRepeatsAPieceOfTheSound)
{
    Waveform sound = Level(0.25f, 1000);
    std::fill(sound.Samples.begin() + 200 * SamplesPerMs, sound.Samples.end(), 0.5f);
    mixer.AddBus("ROLL", std::array{BusEffectKind::Roll});
    mixer.SetEffectParameter("ROLL", BusEffectKind::Roll, 0, 100);
    mixer.SetEffectBypass("ROLL", BusEffectKind::Roll, false);
    player.SetSend(BusName::Master, 0);
    player.SetSend("ROLL", 1);
    const Playback playback = Play(sound);
    EXPECT_EQ(LevelAfter(350), 0.25f);

    mixer.SetEffectBypass("ROLL", BusEffectKind::Roll, false);
    EXPECT_EQ(LevelAfter(150), 0.5f);

    player.ResetParameters();
    player.Apply(playback);
    EXPECT_EQ(LevelAfter(150), 0.5f);
}

TEST_F(AudioPlayerTest, ChangingOrEndingARollEffectCausesNoClick)
{
    mixer.AddBus("ROLL", std::array{BusEffectKind::Roll});
    const auto takePiece = [&] { mixer.SetEffectBypass("ROLL", BusEffectKind::Roll, false); };
    takePiece();
    player.SetSend(BusName::Master, 0);
    player.SetSend("ROLL", 1);
    const Playback playback = Play(Level(0.25f, 1000));
    const auto letGo = [&] {
        player.ResetParameters();
        player.Apply(playback);
    };

    float last = 0;
    const std::function<void()> changes[] = {[] {}, takePiece, letGo};
    for (const auto& change : changes) {
        change();
        for (const StereoSample sample : Hear(50))
            ASSERT_NEAR(sample.Left, std::exchange(last, sample.Left), 0.01f);
    }
    EXPECT_EQ(last, 0.25f);
}

TEST_F(AudioPlayerTest, BusFiltersChangeNothingUntilACutoffIsSet)
{
    using enum BusEffectKind;
    mixer.AddBus("FILTERS", std::array{LowPass, HighPass});
    player.SetSend(BusName::Master, 0);
    player.SetSend("FILTERS", 1);
    const auto shareOf = [&](float hertz) {
        player.Stop();
        Play(Sine(hertz, 300));
        Hear(100);
        return RootMeanSquare(Hear(100)) / (0.5f * std::sqrt(0.5f));
    };

    // Each case has the cutoffs of the low-pass and the high-pass filter in Hz, or 0 to keep the defaults. Then come
    // the shares of a low tone and of a high tone that pass the filters.
    const std::array<float, 4> cases[] = {{0, 0, 1, 1}, {1000, 24, 1, 0}, {24'000, 1000, 0, 1}};
    for (const auto [lowPass, highPass, low, high] : cases) {
        if (lowPass > 0) {
            mixer.SetEffectParameter("FILTERS", LowPass, 0, lowPass);
            mixer.SetEffectParameter("FILTERS", HighPass, 0, highPass);
        }
        EXPECT_NEAR(shareOf(150), low, 0.05f) << lowPass;
        EXPECT_NEAR(shareOf(8000), high, 0.05f) << lowPass;
    }
}

} // namespace
} // namespace Engine
