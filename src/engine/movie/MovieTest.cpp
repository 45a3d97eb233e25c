#include "engine/movie/Movie.h"

#include "core/Files.h"
#include "core/Places.h"
#include "engine/audio/Audio.h"
#include "engine/audio/mixer/Mixer.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/movie/testing/TestMovie.h"
#include "engine/testing/EngineTest.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using enum MovieStatus;

class MovieTest : public EngineTest {
protected:
    MovieTest()
    {
        movie->SetFile(file);
        movie->OnStatusChanged.Add(Owner::Program(), [this](MovieStatus status) { told.push_back(status); });
    }

    void StartPlaying()
    {
        movie->Play();
        Step();
        ASSERT_EQ(movie->Status(), Playing);
    }

    std::string_view Shown() const
    {
        const Color color = movie->GetTexture()->ReadPixels().Pixel(32, 18);
        return color.r > 0.9f && color.b < 0.1f ? "red" : color.b > 0.9f && color.r < 0.1f ? "blue" : "something else";
    }

    static std::vector<StereoSample> LastTenthOfASecond()
    {
        std::vector<StereoSample> samples(SampleRate / 10);
        Audio::GetMixer().ReadOutput(Audio::HeardSamples() - std::ssize(samples), samples);
        return samples;
    }

    const std::filesystem::path file = Places::Persistent() / "opening.usm";
    Ref<Movie> movie = Make<Movie>();
    std::vector<MovieStatus> told;
};

TEST_F(MovieTest, PlaysInRealTimeAndKeepsTheLastPicture)
{
    WriteTestMovie(file);
    Clock::SetScale(0);
    movie->Prepare();
    EXPECT_EQ(movie->Width(), 0);
    Step(20);
    EXPECT_EQ(std::tuple(movie->Width(), movie->Height(), movie->TimeUs()), std::tuple(64, 36, 0));

    movie->Play();
    Step(29);
    EXPECT_EQ(Shown(), "red");
    Step();
    EXPECT_EQ(Shown(), "blue");
    EXPECT_EQ(movie->TimeUs(), 500'000);
    Step(29);
    EXPECT_EQ(movie->Status(), Playing);
    Step();
    EXPECT_EQ(Shown(), "blue");
    EXPECT_THAT(told, ElementsAre(Prep, Playing, PlayEnd));

    StartPlaying();
    EXPECT_EQ(Shown(), "red");
}

TEST_F(MovieTest, RunsAtItsSpeedAndStandsStillWhilePaused)
{
    WriteTestMovie(file, 3);
    StartPlaying();
    const std::pair<float, int> speedsAndTimes[] = {
        {2, 200'000}, {0, 200'000}, {9, 500'000}, {-1, 500'000}, {0.5f, 550'000}};
    for (const auto [speed, time] : speedsAndTimes) {
        movie->SetSpeed(speed);
        Step(6);
        EXPECT_EQ(movie->TimeUs(), time) << speed;
    }
    EXPECT_EQ(Shown(), "blue");

    movie->Pause();
    Step(100);
    movie->Pause(false);
    Step(6);
    EXPECT_EQ(movie->TimeUs(), 600'000);
}

TEST_F(MovieTest, TheMusicVolumeAppliesToAMovie)
{
    using namespace TestSounds;
    WriteTestMovie(file, 3, true);
    StartPlaying();
    Step(10);
    const float loudness = RootMeanSquare(LastTenthOfASecond());
    EXPECT_GT(loudness, 0.05f);

    movie->SetVolume(0.5f);
    movie->SetSpeed(2);
    Audio::SetCategoryVolume(SoundCategory::Music, 0.5f);
    Step(10);
    EXPECT_NEAR(RootMeanSquare(LastTenthOfASecond()), loudness / 4, 0.001f);
    EXPECT_NEAR(Frequency(LastTenthOfASecond()), 440, 10);

    const auto soundsAfter = [](const std::function<void()>& change) {
        change();
        Step(10);
        return RootMeanSquare(LastTenthOfASecond()) > 0;
    };
    EXPECT_FALSE(soundsAfter([&] { movie->Pause(); }));
    EXPECT_TRUE(soundsAfter([&] { movie->Pause(false); }));
    EXPECT_FALSE(soundsAfter([&] { Destroy(movie); }));
}

TEST_F(MovieTest, AnErrorListenerCanStartTheNextMovie)
{
    WriteTestMovie(file);
    movie->OnStatusChanged.Add(Owner::Program(), [&](MovieStatus status) {
        if (status == Error) {
            movie->SetFile(file);
            movie->Play();
        }
    });
    movie->SetFile("missing.usm");
    movie->Play();

    StepUntil([&] { return movie->Status() == PlayEnd; });
    EXPECT_THAT(told, ElementsAre(Prep, Error, Stop, Prep, Playing, PlayEnd));
}

TEST_F(MovieTest, StoppingDuringOpeningPreventsPlayback)
{
    WriteTestMovie(file);
    movie->Play();
    movie->Stop();
    Step(10);

    EXPECT_THAT(told, ElementsAre(Prep, Stop));
    EXPECT_EQ(movie->GetTexture(), nullptr);
}

TEST_F(MovieTest, AnInvalidFileCausesAnError)
{
    WriteTestMovie(Places::Persistent() / "other.mkv");
    for (const char* content : {"", "no movie at all", "ffconcat version 1.0\nfile other.mkv\n"}) {
        WriteTextFile(file, content);
        movie->Play();
        Step();
        EXPECT_EQ(movie->Status(), Error) << content;
        ExpectError("opening.usm");
    }
}

} // namespace
} // namespace Engine
