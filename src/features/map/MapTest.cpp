#include "assets/sound/SoundPlayer.h"
#include "assets/sound/testing/HeardSounds.h"
#include "core/Format.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/graphics/TextureImage.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/Button.h"
#include "features/map/MapLoadingView.h"
#include "features/map/MapModel.h"
#include "features/map/MapPresenter.h"
#include "features/map/NormalMap.h"
#include "features/story/testing/ShortStories.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/SceneManager.h"
#include "master/characters/CharacterMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/town/MapMaster.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"

namespace {

using testing::Contains;

class MapTest : public ScreenTest {
protected:
    // Returns a character with a story.
    static std::shared_ptr<MapCharacterData> Teller()
    {
        const auto people = MapModel::Instance()->GetNormalCharacterData();
        const auto teller = std::ranges::find_if(people, &MapCharacterData::IsFirstOfEvent);
        return teller == people.end() ? throw std::runtime_error("Nobody there has a story") : *teller;
    }

    // Taps the character whom Teller() returns, skips the story, and closes the popup with its rewards. After that, the
    // screen shows the experience gained.
    static void HearATalk()
    {
        const std::string title = EpisodeMaster::Get({EpisodeCategory::Map, Teller()->Event->Id})->Title;
        Labelled(title)->FindAbove<Button>()->Click(); // clicked directly, because a passer-by may be in front of it
        Press("menuArrow");
        Press("skip");
        Press("關閉");
    }
};

TEST_F(MapTest, TheAreaOverviewLeadsToAnotherMap)
{
    Open("Map");
    const int first = MapModel::Instance()->CurrentMapId;
    EXPECT_TRUE(Shows(MapMaster::Get(first)->Name));

    const int other = first == 1 ? 2 : 1;
    Press("areaMap");
    Press(MapMaster::Get(other)->Name);
    StepUntil([&] { return !Named("areas"); });
    EXPECT_EQ(MapModel::Instance()->CurrentMapId, other);

    // While the overview is open, the back key closes only the overview.
    Press("areaMap");
    StepUntil([&] { return bool(Named("areas")); });
    PressBackKey();
    EXPECT_FALSE(Named("areas"));
    GoBackTo("Home");
}

TEST_F(MapTest, InputIsBlockedUntilTheMapsCoverHasFaded)
{
    Open("Map");
    const int other = MapModel::Instance()->CurrentMapId == 1 ? 2 : 1;
    Press("areaMap");
    StepUntil([] { return bool(Named("areas")); });
    Settle();
    Press(MapMaster::Get(other)->Name);
    const Ref<TextureImage> cover = Named("cover")->Find<TextureImage>();
    StepUntil([cover] { return cover->Alpha() == 1; });
    Settle();
    EXPECT_EQ(cover->Alpha(), 0);
}

TEST_F(MapTest, TheCoverForMapChangesIsNotUsedWhenTheTownOpens)
{
    Open("StockList");
    const Task<> change = SceneManager::LoadSceneAsync("Map");
    StepUntil([&change] {
        const auto cover = FindFirst<MapLoadingView>();
        EXPECT_FALSE(cover && cover->GetNode()->Find<TextureImage>()->GetTexture());
        return !change.IsRunning();
    });
}

TEST_F(MapTest, TheTownOpensWithoutCharactersThatLoadSlowly)
{
    const auto people = MapModel::Instance()->GetNormalCharacterData();
    const auto delay = [&](std::size_t index, int seconds) {
        _server.Command(Format("file spine_chara_{0:000}{1:0000}.atlas slow {2}", people.at(index)->Master->Id,
                               people.at(index)->SkinId, seconds));
    };
    const auto isThere = [&](std::size_t index) {
        return std::ranges::any_of(FindEverywhere<MapCharacterObject>(),
                                   [&](const auto& person) { return person->Data == people.at(index); });
    };
    delay(0, 20);
    delay(1, 3);
    const double start = Clock::RealTime();
    Open("Map");
    EXPECT_LT(Clock::RealTime() - start, 7);
    EXPECT_FALSE(isThere(0)) << "a character that is still loading must be hidden, or a tap would start the story of "
                                "someone who cannot be seen";
    EXPECT_TRUE(isThere(1)) << "the town must wait for characters that load within a few seconds";

    // After a story, the people on the map fade in again. Somebody whose figure is still loading must stay hidden.
    Await(FindFirst<NormalMap>()->FadeCharactersAsync(0, 1, 0.3f));
    EXPECT_FALSE(isThere(0));
    StepUntil([&] { return isThere(0); });
    EXPECT_GT(Clock::RealTime() - start, 15);
}

// If the player leaves the list of songs while a preview is still loading, the preview may start while the town is
// opening.
TEST_F(MapTest, TheTownPlaysItsOwnMusicEvenIfAnotherSongStartsLate)
{
    for (const char* music : {"bgm/bgm_0001", "bgm/bgm_0002", "music/late"})
        TestSounds::InstallSheet(music, {{.LengthMs = Cue::Endless}});
    const auto music = [] { return SoundPlayer::BGM().CurrentCue().SheetName; };
    Open("StockList");
    const Task<> change = SceneManager::LoadSceneAsync("Map");
    StepUntil([&] { return music() == "bgm/bgm_0002"; });
    SoundPlayer::BGM().Play("music/late", 0);
    Await(change);
    Step();
    EXPECT_EQ(music(), "bgm/bgm_0002");
}

TEST_F(MapTest, ThePlayerCanLeaveASlowlyLoadingMap)
{
    Open("Map");
    FindFirst<MapLoadingView>()->ShowAsync().Forget();
    StepSeconds(1);
    EXPECT_TRUE(InputBlockController::IsBlocking());
    StepSeconds(10);
    EXPECT_FALSE(InputBlockController::IsBlocking());
    EXPECT_FALSE(CanReach(Named("areaMap")));
    GoBackTo("Home");
}

TEST_F(MapTest, TheBandsOfTheCharactersWhoTalkGainExperience)
{
    ShortStories::Install();
    const auto model = MapModel::Instance();
    Open("Map");
    const int news = model->NewCount();
    HearATalk();
    AwaitText("+30");
    EXPECT_EQ(model->NewCount(), news - 1);
    ExpectServerAgrees();
}

TEST_F(MapTest, ATalkGivesThePlayerExperienceEvenIfTheBandsGainNone)
{
    ShortStories::Install();
    Open("Map");
    for (auto& [unitId, level] : Player::Data->UnitLevels)
        level.Exp = 30; // the server will report the same value after the talk, so the bands gain nothing
    HearATalk();
    AwaitText("+20"); // the player's own experience
}

TEST_F(MapTest, ObjectsOnTheMapOpenTheirScreens)
{
    const auto tap = [](int map, std::string_view thing) {
        MapModel::Instance()->ChangeMapId(map);
        Open("Map");
        StepUntil([&] { return bool(Named(thing)); });
        Named(thing)->Get<Button>()->Click(); // clicked directly, because the object may lie outside the view
    };
    tap(2, "television");
    Press("下樓");
    AwaitScreen("LiveModeSelect");
    tap(3, "found"); // the server answers with a link to the exchange shops
    AwaitScreen("ExchangeShopList");
    HeardSounds sounds;
    tap(61, "presents");
    EXPECT_THAT(sounds.Take(), Contains(OutgameSE::OK));
    Press("關閉");
    tap(2, "routes");
    EXPECT_THAT(sounds.Take(), Contains(OutgameSE::OK));
    Press("go"); // the popup offers three places; this presses the lowest
    AwaitScreen("TowerStageSelect");
}

} // namespace
