#include "engine/audio/Audio.h"
#include "engine/audio/testing/TestSounds.h"
#include "framework/appbase/Option.h"
#include "live/testing/DeskTest.h"
#include "master/live/LiveSEMaster.h"

namespace {

using enum NoteType;
using testing::ElementsAre;

class SoundManagerTest : public DeskTest {
protected:
    SoundManagerTest() { Option::Current().ApplyVolumes(); }

    void RunEvenlyUntil(float time, float tolerance = 0.0011f)
    {
        while (_music->Time < time) {
            const float before = _music->Time;
            Step();
            ASSERT_NEAR(_music->Time - before, 1.0f / 60, tolerance) << before;
        }
    }

    float ResumeFrom(float time)
    {
        Before(time + 1.0f / 60);
        _music->TogglePause();
        const float paused = _music->Time;
        Step(20);
        EXPECT_EQ(_music->Time, paused);
        Await(_music->RewindAsync(10000));
        Step();
        return _music->Time;
    }

    // Two songs. The second is four times as loud as the first, and its section begins when the clock shows 10 seconds.
    static std::vector<LiveSection> Medley(float nextBpm)
    {
        std::vector sections{Song({}, 12, 0.1f), Song({}, 12, 0.4f)};
        sections[0].Mix = {.MusicPrimaryKey = 1,
                           .Section = ChartSectionType::Begin,
                           .StartTimeBpm = 120,
                           .EndTime = 10,
                           .EndTimeBpm = 120,
                           .EnableLongMixEnd = true};
        sections[1].Mix = {.MusicPrimaryKey = 1,
                           .Section = ChartSectionType::End,
                           .StartTime = 6,
                           .StartTimeBpm = nextBpm,
                           .EndTime = 12,
                           .EndTimeBpm = nextBpm,
                           .EnableLongMixStart = true};
        return sections;
    }

    static float Heard() { return TestSounds::OutputLevel() / Option::DefaultVolume; }
};

TEST_F(SoundManagerTest, TheClockLagsBehindTheMusicByTheLatencySetting)
{
    Play(std::vector<NoteData>());
    StepUntil([] { return Heard() > 0; });
    const std::int64_t start = Audio::HeardSamples() - SampleRate / 60;
    const auto heard = [start] { return static_cast<float>(Audio::HeardSamples() - start) / SampleRate; };
    RunEvenlyUntil(5);
    EXPECT_NEAR(_music->Time, heard(), 0.001f);
    EXPECT_NEAR(_music->MeasureIndexAndPosition(), heard() / 2, 0.001f);

    // When the latency grows, the clock stands still until the music has caught up. It never goes back.
    const float before = _music->Time;
    Option::Current().Latency = 30;
    Step();
    EXPECT_EQ(_music->Time, before);
    Step(10);
    EXPECT_NEAR(_music->Time, heard() - 0.03f, 0.001f);

    StepUntil([this] { return _music->IsFinished(); });
    EXPECT_NEAR(_music->Time, 7.97f, 0.02f);
}

TEST_F(SoundManagerTest, PausingAgainSoonAfterAPauseRewindsNoFurther)
{
    Play(std::vector<NoteData>());
    EXPECT_NEAR(ResumeFrom(4), 3.03f, 0.03f);
    EXPECT_NEAR(ResumeFrom(3.4f), 3.03f, 0.03f);
    RunEvenlyUntil(5);
    EXPECT_EQ(_music->MeasureIndex(), 2);
}

TEST_F(SoundManagerTest, TheClockRunsEvenlyThroughEverySongTransition)
{
    for (const float nextBpm : {120.f, 135.f, 170.f}) {
        Play(Medley(nextBpm));
        std::vector<std::string> events;
        _music->OnChangingMusic.Subscribe(_music.Get(),
                                          [&](int index) { events.push_back(fmt::format("leaves {}", index)); });
        _music->OnChangedMusic.Subscribe(_music.Get(),
                                         [&](int index) { events.push_back(fmt::format("plays {}", index)); });
        Before(1);
        RunEvenlyUntil(14);
        EXPECT_THAT(events, ElementsAre("plays 0", "leaves 0", "plays 1"));
        EXPECT_NEAR(Heard(), 0.4f, 0.01f) << nextBpm;
        StepUntil([this] { return _music->IsFinished(); });
        EXPECT_NEAR(_music->Time, 16, 0.02f);
    }
}

TEST_F(SoundManagerTest, ResumingDuringATransitionStartsTheTransitionOver)
{
    Play(Medley(125));
    EXPECT_NEAR(ResumeFrom(8), 5.73f, 0.03f);
    EXPECT_NEAR(Heard(), 0.1f, 0.01f);
    EXPECT_NEAR(ResumeFrom(5.9f), 5.73f, 0.03f);
    RunEvenlyUntil(11, 0.008f);
    EXPECT_NEAR(Heard(), 0.4f, 0.01f);
}

TEST_F(SoundManagerTest, AFullSongStartsWhenThePreviousEnds)
{
    Play({Song({}, 8, 0.1f), Song({}, 8, 0.4f)});
    Before(1);
    RunEvenlyUntil(9);
    EXPECT_NEAR(Heard(), 0.4f, 0.01f);
    StepUntil([this] { return _music->IsFinished(); });
    EXPECT_NEAR(_music->Time, 16, 0.02f);
}

TEST_F(SoundManagerTest, AnExcerptFadesInBeforeItsStartAndEndsASecondAfterItsEnd)
{
    LiveSection middle = Song({}, 20);
    middle.Mix.Section = ChartSectionType::Middle;
    middle.Mix.StartTime = 8;
    middle.Mix.EndTime = 12;
    Play({middle});
    for (const auto [time, level] : {std::pair(5.f, 0.f), {7.f, 0.25f}, {9.f, 0.5f}}) {
        Before(time);
        EXPECT_NEAR(Heard(), level, 0.03f) << time;
    }
    StepUntil([this] { return _music->IsFinished(); });
    EXPECT_NEAR(_music->Time, 13, 0.03f);
}

TEST_F(SoundManagerTest, HoldingASlideChopsTheMusicIfRhythmicEffectsAreOn)
{
    for (const auto [setting, silentFrames] :
         {std::pair(SoundEffectType::On, 60), {SoundEffectType::NonRhythmicOnly, 0}}) {
        Option::Current().SoundEffectType = setting;
        Play({{3, Slide, 1, 1, 0, 11}, {3, Slide, 3, 0, 0, 11}});
        int silent = 0;
        for (Before(0.5f); _music->Time < 4; Step())
            silent += Heard() < 0.1f;
        EXPECT_NEAR(silent, silentFrames, 4);
    }
}

TEST_F(SoundManagerTest, AHitIsHeardInTheNextFrame)
{
    const auto install = [](LiveSECategory category, TestSounds::LevelCue cue) {
        TestSounds::InstallSheet(LiveSEMaster::GetAcbPath(Player::Data->LiveSEs.at(category)), {cue});
    };
    Player::ValidateAvailableLivSEs(Player::Data->LiveSEs);
    install(LiveSECategory::Tap1, {.Id = 2, .Level = 0.25f, .LengthMs = 100});
    install(LiveSECategory::LongLoop, {.Id = 1, .Level = 0.125f, .LengthMs = Cue::Endless});
    Option::Current().IsStereo = false;
    Play({Song({{6, Tap1, 1}, {1, LongStart, 2, 3}, {5, LongStart, 2.5f, 4}, {1, LongEnd, 3}, {5, LongEnd, 4}}, 8, 0)});

    TapLaneAt(1.065f, 6);
    EXPECT_NEAR(Heard(), 0.25f, 0.01f);
    Before(2);
    Down(1);
    Before(2.5f);
    Down(5, OnTheKeys, 1);
    for (const auto [time, level] : {std::pair(2.8f, 0.125f), {3.5f, 0.125f}, {4.2f, 0.f}}) {
        Before(time);
        EXPECT_NEAR(Heard(), level, 0.01f) << time;
    }
}

} // namespace
