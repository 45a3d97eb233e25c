// Tests what happens before the player presses the title: logos, movie, voice, music and picture.

#include "app/title/OpeningMoviePlayer.h"
#include "app/title/SplashScreen.h"
#include "app/title/TitleDisplay.h"
#include "app/title/testing/TitleTest.h"
#include "assets/sound/SoundPlayer.h"
#include "assets/testing/LocalResources.h"
#include "core/Places.h"
#include "engine/app/Application.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/movie/Movie.h"
#include "engine/movie/testing/TestMovie.h"
#include "engine/scene/Scenes.h"
#include "master/cards/CardMaster.h"
#include "master/cards/RarityMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/testing/FillTable.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;
using TestSounds::PlayingCueIds;

class TitleOpeningTest : public TitleTest {
protected:
    enum CueId { Music, EventMusic, FirstLogo, SecondLogo, TitleCall, EventCall };

    TitleOpeningTest()
    {
        TestSounds::InstallSheet("bgm/bgm_title", {{.Id = Music, .LengthMs = -1},
                                                   {.Id = EventMusic, .LengthMs = -1},
                                                   {.Id = FirstLogo, .Name = "title_substation"},
                                                   {.Id = SecondLogo, .Name = "title_ward"},
                                                   {.Id = TitleCall, .Name = "title_zendaro", .LengthMs = 3000},
                                                   {.Id = EventCall, .Name = "title_event", .LengthMs = 3000}});
    }

    static Ref<Movie> LoadTitleWithMovie(const std::filesystem::path& file)
    {
        LoadTitle();
        const Ref<Movie> movie = FindFirst<OpeningMoviePlayer>()->GetNode()->Find<Movie>(WithInactive);
        movie->SetFile(file);
        StepUntil([] { return !FindFirst<SplashScreen>(); });
        return movie;
    }

    static Ref<Movie> LoadTitleWithMovie(int seconds)
    {
        WriteTestMovie(Places::Temporary() / "opening.usm", seconds);
        return LoadTitleWithMovie(Places::Temporary() / "opening.usm");
    }
};

TEST_F(TitleOpeningTest, EachLogoPlaysItsVoiceWhenFullyVisible)
{
    LoadTitle();
    StepSeconds(0.4f);
    EXPECT_THAT(PlayingCueIds(), IsEmpty());
    StepSeconds(0.3f);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(FirstLogo));
    StepSeconds(2);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(SecondLogo));
    EXPECT_FALSE(CanReach(Named("start")));

    SkipOpening();
    EXPECT_THAT(PlayingCueIds(), UnorderedElementsAre(TitleCall, Music));
    EXPECT_TRUE(CanReach(Named("start")) && Named("lake"));
}

TEST_F(TitleOpeningTest, ALogoThatIsSkippedEarlyStaysSilent)
{
    LoadTitle();
    Press("skipLogo");
    StepSeconds(0.3f);
    EXPECT_THAT(PlayingCueIds(), IsEmpty());
    StepSeconds(0.4f);
    EXPECT_THAT(PlayingCueIds(), ElementsAre(SecondLogo));
}

TEST_F(TitleOpeningTest, TheMoviePausesWhenTheGameLosesFocus)
{
    const Ref<Movie> movie = LoadTitleWithMovie(2);
    StepSeconds(1);
    Application::ReportFocus(false);
    StepSeconds(3);
    EXPECT_NEAR(movie->TimeUs(), 1'000'000, 200'000);

    Application::ReportFocus(true);
    StepUntil([&] { return !movie; }, 2.2f);
}

TEST_F(TitleOpeningTest, TheMovieCanBeSkipped)
{
    const Ref<Movie> movie = LoadTitleWithMovie(5);
    Press("跳過");
    StepUntil([&] { return !movie; }, 1);
}

TEST_F(TitleOpeningTest, AMissingMovieIsSkipped)
{
    const Ref<Movie> movie = LoadTitleWithMovie(Places::Temporary() / "missing.usm");
    StepUntil([&] { return !movie; }, 1);
}

TEST_F(TitleOpeningTest, TheTitleScreenTakesItsVoiceMusicAndCardFromTables)
{
    const Date never(2099, 1, 1);
    _resources.PublishTable<TitleDisplayMaster>(
        {{.CardDisplayGroupId = 7, .EndDate = never, .TitleBGMCueId = EventMusic, .TitleVoiceCueName = "title_event"}});
    _resources.PublishTable<CardDisplayMaster>({{.Id = 1, .GroupId = 7, .CardPrimaryKey = 114001, .Rate = 1}});
    _resources.Publish({{"ondemand/card_chara/card_chara_000114001_0.jpg", LocalResources::Png(4, 6)}});
    LoadTitle();
    PlayToHome();
    ReturnToTitle();
    SkipOpening();
    EXPECT_THAT(PlayingCueIds(), testing::IsSupersetOf({EventCall, EventMusic}));

    StepSeconds(1);
    const Ref<TextureImage> card = Named("card")->Find<TextureImage>();
    EXPECT_TRUE(card->GetTexture() && card->GetColor().a == 1);
    EXPECT_FALSE(Named("lake"));
    EXPECT_LT(CenterOf(Named("logo")).x, 600);
    PlayToHome();
}

TEST_F(TitleOpeningTest, TheDefaultPictureReplacesAnUnavailableCard)
{
    _resources.PublishTable<TitleDisplayMaster>({{.CardDisplayGroupId = 7, .EndDate = Date(2099, 1, 1)}});
    _resources.PublishTable<CardDisplayMaster>({{.Id = 1, .GroupId = 7, .CardPrimaryKey = 114001, .Rate = 1}});
    LoadTitle();
    PlayToHome();
    ReturnToTitle();
    // Acts as if an update had removed the card's rarity.
    FillTable<RarityMaster>({});
    SkipOpening();
    StepSeconds(3);
    EXPECT_EQ(Named("lake")->Get<CanvasGroup>()->Alpha(), 1);
}

TEST(TitleDisplay, MissingValuesInTheTableGetTheirDefaults)
{
    FillTable<TitleDisplayMaster>({{.CardDisplayGroupId = 1, .TitleBGMCueId = 5, .TitleVoiceCueName = "expired"},
                                   {.CardDisplayGroupId = 2, .EndDate = Date(9000, 1, 1), .TitleBGMCueId = -3}});
    EXPECT_EQ(TitleDisplay::Current().VoiceCueName, "title_zendaro");
    EXPECT_EQ(TitleDisplay::Current().BGMCueId, 0);
}

TEST(TitleDisplay, ACardMissingFromItsTableIsNeverChosen)
{
    FillTable<TitleDisplayMaster>({{.CardDisplayGroupId = 1, .EndDate = Date(9000, 1, 1)}});
    FillTable<CardDisplayMaster>({{.Id = 1, .GroupId = 1, .CardPrimaryKey = 114001, .Rate = 1}});
    FillTable<CardMaster>({});
    EXPECT_FALSE(TitleDisplay::DrawCard());
    FillTable<CardMaster>({{.Id = 114001}});
    EXPECT_TRUE(TitleDisplay::DrawCard());
}

} // namespace
