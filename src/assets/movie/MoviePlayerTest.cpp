#include "assets/movie/MoviePlayer.h"

#include "app/links/DeepLinkManager.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/movie/MovieSong.h"
#include "assets/sound/SoundPlayer.h"
#include "assets/sound/players/BGMPlayer.h"
#include "assets/testing/LocalResources.h"
#include "core/Places.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/audio/Audio.h"
#include "engine/audio/CueSheets.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/movie/Movie.h"
#include "engine/movie/testing/TestMovie.h"
#include "engine/scene/Scenes.h"
#include "framework/appbase/Option.h"
#include "framework/popup/testing/PopupTest.h"
#include "master/music/MusicMaster.h"
#include "net/testing/LoggedInTest.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/resources/testing/TestResources.h"

namespace {

using testing::Contains;
using testing::Not;

constexpr int ScreenMusicCue = 7;
const std::string Opening = "plain/movie/ondemand/opening.usm";
const std::string SongSheet = "music/music_0000001";

Bytes MovieFile(int seconds)
{
    const auto file = Places::Temporary() / "movie";
    WriteTestMovie(file, seconds);
    return ReadFile(file).value();
}

class MoviePlayerTest : public PopupTest {
protected:
    MoviePlayerTest()
    {
        TestSounds::InstallSheet("bgm/screen", {{.Id = ScreenMusicCue, .LengthMs = -1}});
        SoundPlayer::BGM().Play("bgm/screen", ScreenMusicCue);
        DeepLinkManager::SetEnabled(true);
    }

    static Ref<Movie> PlayingMovie()
    {
        StepUntil([] { return FindFirst<Movie>() && FindFirst<Movie>()->Status() == MovieStatus::Playing; });
        return FindFirst<Movie>();
    }

    static void LookAwayFor(float seconds)
    {
        Application::ReportFocus(false);
        StepSeconds(seconds);
        Application::ReportFocus(true);
        Step();
    }

    static Task<> ShowWithSong(std::optional<int> previewMs)
    {
        const auto song = std::make_shared<MovieSong>(SongSheet, 0, previewMs);
        return MoviePlayer::ShowAsync("?", Opening, std::bind_front(&MovieSong::FollowSong, song),
                                      std::bind_front(&MovieSong::Pause, song));
    }

    static void ExpectAllAsBefore()
    {
        Step(2);
        EXPECT_FALSE(FindFirst<MoviePlayer>());
        EXPECT_TRUE(DeepLinkManager::Enabled());
        EXPECT_THAT(TestSounds::PlayingCueIds(), Contains(ScreenMusicCue));
    }

    LocalResources _resources{{{Opening, MovieFile(6)}}};
};

TEST_F(MoviePlayerTest, AsksBeforeDownloadingAMovie)
{
    Option::Current().Volumes[0] = 0.25f;
    Option::Current().ApplyVolumes();
    const Task<> first = MoviePlayer::ShowAsync("要看嗎？", Opening);
    StepUntil([] { return Shows("要看嗎？\n\n下載容量\n約 0.0"); });
    Press("播放");
    StepUntil([] { return bool(FindFirst<DownloadModule>()); });

    const Ref<Movie> movie = PlayingMovie();
    StepSeconds(3);
    EXPECT_FALSE(DeepLinkManager::Enabled());
    EXPECT_THAT(TestSounds::PlayingCueIds(), Not(Contains(ScreenMusicCue)));
    // The mixer multiplies the movie's own volume by that of its category. The player's setting must change only one of
    // the two factors.
    EXPECT_FLOAT_EQ(movie->Volume() * Audio::CategoryVolume(0), 0.25f);
    Await(first, 4);
    ExpectAllAsBefore();

    const Task<> second = MoviePlayer::ShowAsync("要看嗎？", Opening);
    StepUntil([] { return bool(Labelled("要看嗎？")); });
    Press("取消");
    Await(second, 1);
    ExpectAllAsBefore();
}

TEST_F(MoviePlayerTest, ThePauseDialogCanResumeOrEndTheMovie)
{
    const Task<> show = MoviePlayer::ShowAsync("?", Opening);
    Press("播放");
    const Ref<Movie> movie = PlayingMovie();

    Press("pause");
    Press("關閉");
    const std::int64_t pausedAt = movie->TimeUs();
    StepSeconds(10);
    EXPECT_EQ(movie->TimeUs(), pausedAt);

    LookAwayFor(1);
    StepSeconds(1);
    EXPECT_EQ(movie->TimeUs(), pausedAt) << "the movie must stay paused when the window gets the focus again";

    PressBackKey();
    Press("繼續");
    StepSeconds(1);
    EXPECT_GT(movie->TimeUs(), pausedAt);

    const std::int64_t leftAt = movie->TimeUs();
    LookAwayFor(10);
    EXPECT_NEAR(movie->TimeUs(), leftAt, 1e5);

    Press("pause");
    Press("中斷");
    Await(show, 1);
    ExpectAllAsBefore();
}

TEST_F(MoviePlayerTest, AMovieWaitsUntilTheGameHasFocus)
{
    TestSounds::InstallSheet(SongSheet, {{.LengthMs = 4000}});
    for (const auto& show : {std::function<Task<>()>([] { return MoviePlayer::ShowAsync("?", Opening); }),
                             std::function<Task<>()>([] { return ShowWithSong({}); })}) {
        const Task<> shown = show();
        Press("播放");
        LookAwayFor(10);
        EXPECT_TRUE(shown.IsRunning());
        EXPECT_LT(PlayingMovie()->TimeUs(), 2e5);
        Await(shown, 7);
    }
}

TEST_F(MoviePlayerTest, AFailedMovieClosesAndRestoresTheMusic)
{
    const Task<> throwing =
        MoviePlayer::ShowAsync("?", Opening, [](Movie&) -> bool { throw std::runtime_error("broken"); });
    Press("播放");
    EXPECT_THAT([&] { Await(throwing); }, testing::ThrowsMessage<std::runtime_error>("broken"));
    ExpectAllAsBefore();

    _resources.Publish({{Opening, ToBytes("no movie")}});
    const Task<> unreadable = MoviePlayer::ShowAsync("?", Opening);
    Press("播放");
    Await(unreadable, 3);
    ExpectError("opening.usm");
    ExpectAllAsBefore();
}

TEST_F(MoviePlayerTest, AMovieStaysInSyncWithItsSong)
{
    EXPECT_FLOAT_EQ(MovieSong::SpeedFor(5000, 4985), 2.5f);
    EXPECT_FLOAT_EQ(MovieSong::SpeedFor(5000, 5004), 0.6f);
    EXPECT_FLOAT_EQ(MovieSong::SpeedFor(5000, 5012), 0);

    TestSounds::InstallSheet(SongSheet, {{.LengthMs = 4000}});
    const Task<> show = ShowWithSong({});
    Press("播放");
    const Ref<Movie> movie = PlayingMovie();
    StepSeconds(2);
    EXPECT_NEAR(movie->TimeUs(), 2e6, 1e5);

    Press("pause");
    StepSeconds(5);
    EXPECT_NEAR(movie->TimeUs(), 2e6, 2e5);
    Press("繼續");
    StepSeconds(1.5f);
    EXPECT_TRUE(show.IsRunning());
    Await(show, 1.5f);
    EXPECT_FALSE(CueSheets::Find(SongSheet));
    ExpectAllAsBefore();
}

TEST_F(MoviePlayerTest, APreviewEndsEarlyWithoutStoppingOtherMusic)
{
    TestSounds::InstallSheet(SongSheet, {{.LengthMs = 5000}, {.Id = 1, .LengthMs = -1}});
    SoundPlayer::BGM().Play(SongSheet, 1);
    const Task<> show = ShowWithSong(1000);
    Press("播放");
    PlayingMovie();
    StepSeconds(0.9f);
    Await(show, 0.5f);

    StepSeconds(1);
    EXPECT_THAT(TestSounds::PlayingCueIds(), testing::ElementsAre(1));
}

class SongMovieTest : protected TestResources, public LoggedInTest {
protected:
    SongMovieTest() : LoggedInTest({.Resources = Folder()}) {}

    // Opens the movie of the song, and answers "play" when the game asks `question`. Returns for how many seconds the
    // movie then plays.
    static double Watch(const MusicMaster* music, CommonTextType question)
    {
        const Task<> show = MoviePlayer::ShowAsync(music);
        StepUntil([&] { return Shows(Format(question, music->Name)); });
        Press("播放");
        StepUntil([] { return bool(FindFirst<MoviePlayer>()); });
        const double start = Clock::Time();
        Await(show, 20);
        return Clock::Time() - start;
    }
};

TEST_F(SongMovieTest, ALockedSongPlaysAsAPreviewUntilItsMovieIsOwned)
{
    constexpr int LockedSong = 170001;
    const MusicMaster* music = MusicMaster::Get(LockedSong);
    Publish({{music->MoviePath(), MovieFile(13)}});
    const std::uint64_t key = Await(music->GetEncryptKeyAsync());
    ASSERT_NE(key, 0);
    TestSounds::InstallSheet(music->MusicFileName(), {{.LengthMs = 13'000}}, key);

    EXPECT_NEAR(Watch(music, CommonTextType::PreviewMovieXConfirm), 10, 1);
    ChangePlayer(fmt::format("give 1 Movie {}", LockedSong));
    EXPECT_NEAR(Watch(music, CommonTextType::PlayMovieXConfirm), 13, 1);
}

} // namespace
