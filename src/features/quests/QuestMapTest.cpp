#include "app/header/MenuButtonModule.h"
#include "app/links/CustomHrefCommand.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/graphics/Renderer.h"
#include "engine/text/Label.h"
#include "features/quests/QuestLive.h"
#include "features/quests/QuestMapModel.h"
#include "features/quests/QuestMapPresenter.h"
#include "live/result/exp/LiveResultExpPresenter.h"
#include "live/result/testing/LiveResultTest.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "shared/api/IQuestService.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/HomeRecords.h"

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class QuestMapTest : public LiveResultTest {
protected:
    static std::shared_ptr<QuestMapModel> OpenMap(const QuestMapMaster* map = nullptr)
    {
        const auto model = std::make_shared<QuestMapModel>(map);
        Open<QuestMapPresenter>([model](Ref<QuestMapPresenter> screen) { return screen->InitializeAsync(model); });
        return model;
    }

    // Plays the block without a mistake, and returns the results.
    std::shared_ptr<LiveResultData> Clear(const QuestBlockMaster* block)
    {
        const auto start = std::make_shared<LiveStartInfo>(std::make_shared<QuestLive>(block));
        start->Charts = {std::make_shared<ChartModel>(block->Chart())};
        const auto live =
            std::make_shared<LiveModel>(*start, std::vector{LiveSkillModel(block->GetCards().front())}, LivePasses());
        live->LogId =
            Await(ApiClient::Create<Shared::Services::IQuestService>().StartAsync2(block->Id, /*afterRecovery*/ false));
        _server.Command("curtain");
        for (int note = 0; note < live->TotalNoteCount(); ++note)
            live->AddScore({}, Shared::Logic::Evaluation::Perfect, 1, false);
        return Await(FinishAsync({start, live}));
    }

    // Opens a map whose plays for today are used up. The player has three of the items that buy another play.
    void OpenMapWithoutPlays()
    {
        const QuestMapMaster* map = QuestMapMaster::GetList().front();
        for (int play = 0; play < map->MaxPlayableCount; ++play)
            Clear(QuestBlockMaster::GetList().front());
        ChangePlayer(fmt::format("give 1 Stock {} 3", map->RecoveryStockId));
        InstallSong(OpenMap(map)->CurrentBlock()->Master);
    }

    static void InstallSong(const QuestBlockMaster* block)
    {
        const MusicMaster* song = block->Chart()->Music();
        TestSounds::InstallSheet(song->MusicFileName(), {{.Id = 0, .LengthMs = 200'000}},
                                 Await(song->GetEncryptKeyAsync()));
    }

    // Plays the block, and opens the last page of its results.
    void PlayThrough(const QuestBlockMaster* block)
    {
        const auto data = Clear(block);
        data->LiveResult.Rewards.clear(); // drops the rewards of the event that happens to run today
        Await(LiveResultPresenterBase::OpenPageAsync<LiveResultExpPresenter>(data));
        WatchUntil("next");
        EXPECT_THAT(TextsOf("drops"), ElementsAre("獲得報酬", "報酬會在巡迴的地圖上領取"));
    }
};

TEST_F(QuestMapTest, ClearingABlockSelectsTheNextBlock)
{
    const auto model = OpenMap();
    const QuestBlockMaster* first = model->BlockData.at(0).Master;
    const QuestBlockMaster* second = model->BlockData.at(1).Master;
    EXPECT_TRUE(Shows(first->BlockName()));
    EXPECT_TRUE(Shows("3/3"));

    PlayThrough(first);
    Press("next");
    AwaitScreen("QuestMap");
    EXPECT_THAT(WatchUntil("startLive"), ElementsAre(AllOf(HasSubstr("CLEAR報酬"), HasSubstr("50"))));
    StepUntil([&] { return Shows(second->BlockName()); });
    EXPECT_TRUE(Shows("2/3"));
    EXPECT_EQ(model->SelectedIndex, 1);
    ExpectServerAgrees();
}

TEST_F(QuestMapTest, AfterALiveALinkToTheMapShowsNoRewardPopups)
{
    const QuestBlockMaster* first = OpenMap()->CurrentBlock()->Master;
    for (const auto& data : {Finish({}), Clear(first)}) {
        data->LiveResult.Rewards.clear();
        Await(LiveResultPresenterBase::OpenPageAsync<LiveResultExpPresenter>(data));
        WatchUntil(data->LiveStartInfo->Kind->IsMission() ? "next" : "home");
        CustomHrefCommand::Execute("scene:QuestMap");
        AwaitScreen("QuestMap");
        EXPECT_THAT(WatchUntil("startLive"), testing::IsEmpty());
    }
}

TEST_F(QuestMapTest, AfterALiveThePlayedMapOpensAndShowsItsRewards)
{
    EditTable<QuestMapMaster>([](auto& maps) { maps.back().EndDate = DateTimeHelper::Now().AddDays(-1); });
    const auto model = OpenMap(QuestMapMaster::GetList().back());
    const QuestBlockMaster* played = model->CurrentBlock()->Master;
    InstallSong(played);
    Press("startLive");
    AwaitScreen("QuestLive");
    PlayThrough(played);
    Press("next");
    AwaitScreen("QuestMap");
    EXPECT_THAT(WatchUntil("startLive"), ElementsAre(HasSubstr(played->BlockName())));
    EXPECT_EQ(model->CurrentMap, played->Map());
    EXPECT_EQ(model->SelectedIndex, 1);
}

TEST_F(QuestMapTest, ExtraPlaysCostTheItemsShownOnTheMap)
{
    OpenMapWithoutPlays();
    Press("startLive");
    AwaitText("報酬領取次數1");
    Press("取消");
    EXPECT_EQ(SceneManager::CurrentSceneName(), "QuestMap");

    ExpectToPay({{QuestMapMaster::GetList().front()->RecoveryStockId, Named("recovery")}}, [] {
        PressAll({"startLive", "回復"});
        AwaitScreen("QuestLive");
    });
}

TEST_F(QuestMapTest, TheMenuBadgeIgnoresMapsWithoutPlaysLeft)
{
    const auto tours = [] {
        return CountOf(MenuButtonModule::Notifications(), Shared::Services::HomeNotificationType::Quest);
    };
    const int before = tours();
    OpenMapWithoutPlays();
    EXPECT_EQ(tours(), before - 1);
}

TEST_F(QuestMapTest, AMapWhosePictureIsMissingDoesNotLookClosed)
{
    constexpr int Places = 3;
    const int tours = static_cast<int>(OpenMap()->MapData().size());
    ASSERT_EQ(tours, 2);
    // Behind the carousel are two signs for empty places, which can be seen only where no map is in front of them. A
    // map that can be played must hide the sign behind it, even while the map's banner is missing. In this test, all
    // banners are missing, because there are no pictures to download.
    const Bitmap picture = Renderer::Snapshot();
    const auto isSeen = [&picture](const Ref<Label>& text) {
        std::set<int> shades;
        for (float x = -40; x <= 40; ++x)
            shades.insert(static_cast<int>(picture.ColorAt(CenterOf(text) + Vector2{x, 0}).g * 10));
        return shades.size() > 2;
    };
    int signs = 0;
    for (const Ref<Label>& text : Named("tours")->FindAll<Label>())
        signs += text->Text() == "水還沒退" && isSeen(text);
    EXPECT_EQ(signs, Places - tours);
}

TEST_F(QuestMapTest, ANewDayRestoresTheDailyPlays)
{
    OpenMapWithoutPlays();
    const Date tomorrow = DateTimeHelper::Now().AddDays(1);
    _server.Command("clock " + tomorrow.ToString("yyyy-MM-dd HH:mm"));
    DateTimeHelper::SetServerTime(tomorrow);
    Press("startLive");
    AwaitScreen("QuestLive");
}

TEST_F(QuestMapTest, ABlocksDetailsShowItsFixedSettings)
{
    const auto model = OpenMap(QuestMapMaster::GetList().back());
    Press("details");
    AwaitText(model->BlockData.at(0).Master->BlockName());
    Press("俱樂部情報");
    EXPECT_FALSE(Shows("這裡還空著"));
    Press("選項情報");
    EXPECT_TRUE(Shows("鏡像") && Shows("ON"));
    Press("關閉");
    StepUntil([] { return !Shows("選項情報"); });
}

TEST_F(QuestMapTest, ALockedSongLeadsToTheMapThatUnlocksIt)
{
    const QuestMapMaster* map = QuestMapMaster::GetList().back();
    const MusicMaster* song = MusicMaster::GetList().back();
    const int reward = RewardMaster::GetList().back()->Id + 1;
    EditTable<RewardMaster>([song, reward](auto& rewards) {
        for (RewardMaster& other : rewards)
            if (other.Category == RewardCategory::Music)
                other.RewardId = MusicMaster::GetList().front()->Id;
        rewards.push_back({.Id = reward, .Category = RewardCategory::Music, .RewardId = song->Id});
    });
    EditTable<QuestBlockMaster>([map, reward](auto& blocks) {
        for (QuestBlockMaster& block : blocks) {
            block.FirstRewardsPrimaryKey = {};
            block.LoopRewardsPrimaryKey = {};
            if (block.MapPrimaryKey == map->Id)
                block.FirstRewardsPrimaryKey = {reward};
        }
    });
    const auto [text, open] = song->GetUnlockInfo();
    EXPECT_EQ(text, map->Name);
    open();
    AwaitScreen("QuestMap");
    EXPECT_TRUE(Shows(map->Name));

    PlayThrough(QuestBlockMaster::First([map](const auto* block) { return block->MapPrimaryKey == map->Id; }));
    Press("next");
    AwaitScreen("QuestMap");
    EXPECT_THAT(WatchUntil("startLive"), ElementsAre(HasSubstr("CLEAR報酬")));
}

} // namespace
