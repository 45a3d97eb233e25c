#include "app/links/DeepLinkManager.h"
#include "features/medley/DJBoothLive.h"
#include "features/music/prepare/LiveDeckSelectPresenter.h"
#include "features/quests/QuestLive.h"
#include "features/tower/LiveStartTowerInfo.h"
#include "live/modes/SingleLivePresenter.h"
#include "live/sound/SoundManager.h"
#include "live/testing/LiveTest.h"
#include "master/quests/QuestMaster.h"
#include "shared/helpers/CommonTexts.h"

namespace {

class LiveExitTest : public LiveTest {
protected:
    // Opens the deck screen, to which the live will return. While `_isWayBackShut` is set, the deck screen fails to
    // open.
    std::shared_ptr<LiveStartInfo> PrepareOnTheDeckScreen(int chartId)
    {
        const auto info = Prepare({chartId});
        info->BackSceneType = Type::Of<LiveDeckSelectPresenter>();
        Open<LiveDeckSelectPresenter>([info, this](Ref<LiveDeckSelectPresenter> screen) {
            if (_isWayBackShut)
                throw std::runtime_error("The way back is shut");
            return screen->InitializeAsync(info);
        });
        return info;
    }

    bool _isWayBackShut = false;
};

TEST_F(LiveExitTest, AMessageAppearsIfTheServerRefusesTheResult)
{
    Start(Prepare({Easy}));
    _server.Command("fail ILiveService/FinishAsync 212");
    _music->StopForSkip();
    AwaitText("這場LIVE已經結束了。", 20);
    Press("OK");
    AwaitScreen("Home");
    ExpectError("status 212");
}

TEST_F(LiveExitTest, RetiringLeadsHomeIfThePreviousScreenCannotOpen)
{
    Start(PrepareOnTheDeckScreen(Easy));
    _isWayBackShut = true;
    PressAll({"pause", "退出", "OK"});
    AwaitScreen("Home");
    ExpectError("The way back is shut");
}

TEST_F(LiveExitTest, RetiringFromABoothLeadsToItsOwnersClub)
{
    for (const bool isShut : {false, true}) {
        const auto info = Prepare({Easy});
        const auto booth = std::make_shared<DJBoothLive>();
        booth->IsDirectOtherMedley = true;
        booth->DJBoothOwnerProfile = Player::Data->Profile;
        booth->DJBoothData.UserIdx = booth->DJBoothOwnerProfile->Id;
        info->Kind = booth;
        DeepLinkManager::SetEnabled(false);
        Start(info);
        if (isShut)
            _server.Command("fail GetUserClubAsync 201");
        PressAll({"pause", "退出", "OK"});
        if (isShut)
            Acknowledge("無法找到指定的玩家。");
        AwaitScreen(isShut ? "Home" : "Club");
        StepUntil(DeepLinkManager::Enabled);
    }
}

TEST_F(LiveExitTest, AFailedQuestIsNotReportedToTheServer)
{
    const QuestBlockMaster* block =
        QuestBlockMaster::FirstOrDefault([](const QuestBlockMaster* row) { return !row->IsSuccess({.Hp = 1000}); });
    const auto info = PrepareOnTheDeckScreen(block->ChartPrimaryKey);
    info->Kind = std::make_shared<QuestLive>(block);
    DeepLinkManager::SetEnabled(false);
    Start(info);
    _server.TakeCalls();
    _music->StopForSkip();
    AwaitScreen("LiveDeckSelect", 20);
    EXPECT_THAT(_server.TakeCalls(), testing::Each(testing::Not(testing::HasSubstr("Finish"))));
    EXPECT_TRUE(DeepLinkManager::Enabled());
}

TEST_F(LiveExitTest, FailingATowerFloorLeadsHomeIfTheEventHasEnded)
{
    const auto info = Prepare({Easy});
    const auto floor = std::make_shared<LiveStartTowerInfo>(TowerStageListData{TowerStageMaster::GetList().front()});
    floor->OnCardChanged(Player::Data->UserDecks.at(info->DeckId).MainCardIds());
    info->Kind = floor;
    Start(info);
    _server.Command("fail ITowerService/FinishAsync2 124");
    _music->StopForSkip();
    AwaitText("活動已結束。", 20);
    Press("OK");
    AwaitScreen("Home");
    ExpectError("status 124");
}

TEST_F(LiveExitTest, APausedLiveCanReturnToTheTitle)
{
    Start(Prepare({Easy}));
    _server.Command("fail ProcessMissionAsync 101");
    PressAll({"pause", "settings", "分離", "決定"});
    Press(GetText(CommonTextType::ReturnToTitle));
    StepUntil([this] { return !_music; });
    EXPECT_EQ(Clock::Scale(), 1);
    ExpectError("status 101");
}

} // namespace
