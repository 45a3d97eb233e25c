#include "app/links/DeepLinkManager.h"
#include "app/support/ReviewPopup.h"
#include "debug/robot/Robot.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Clipboard.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/FindWidget.h"
#include "features/events/common/EventStarter.h"
#include "features/events/raid/RaidBossSelectPresenter.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/multi/picks/MultiUserStatus.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "live/display/ScoreView.h"
#include "live/sound/SoundManager.h"
#include "live/testing/LiveTest.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "shared/helpers/DateTimeHelper.h"

#include <thread>

namespace {

// Goes through the screens of a room, from the choice of the room to the results. The server is real, and its residents
// take the free places in the room.
class RoomScreensTest : public LiveTest {
protected:
    static constexpr float RealSeconds = 90;

    RoomScreensTest()
    {
        _server.Command("hurry 8");
        // Any member's song may be played, so every song needs a sound file.
        for (const MusicMaster* music : MusicMaster::GetList()) {
            const ChartMaster* chart = ChartMaster::Get(music->Id, ChartDifficulty::Easy);
            if (chart && chart->IsValid() && !music->IsLesson())
                InstallSilentSong(chart->Id);
        }
        Open<MultiRoomSelectPresenter>([](auto screen) { return screen->InitializeAsync(LiveType::Single, nullptr); });
    }

    static void AwaitRoomsScreen(std::string_view sceneName)
    {
        StepUntilArrived([&] { return SceneManager::CurrentSceneName() == sceneName && !SceneManager::IsLoading(); },
                         RealSeconds);
    }

    // Waits for a screen, and steps about as fast as in real time. Otherwise the game's clock would run ahead of the
    // server's, and would reach the room's deadlines before the player has done anything.
    static void AwaitInRealTime(std::string_view sceneName)
    {
        StepUntilArrived(
            [&] {
                std::this_thread::sleep_for(std::chrono::milliseconds(15));
                return SceneManager::CurrentSceneName() == sceneName && !SceneManager::IsLoading();
            },
            RealSeconds);
    }
};

// The members fight a raid boss in this room, so that the results include the page about the boss.
TEST_F(RoomScreensTest, APlayerCanFinishARaidInAPublicRoom)
{
    Await(BeginEventAsync(EventType::Raid));
    // UseRandomUnitImage makes the boss look like a random band whose members are not on the live's stage.
    EditTable<RaidBossMaster>([](auto& bosses) { bosses.front().UseRandomUnitImage = true; });
    Open<RaidBossSelectPresenter>([](auto screen) { return screen->InitializeAsync(EventMaster::GetCurrent(), true); });
    ReviewPopupSaveData{.HasShowedBefore = true}.Save();
    const Robot robot({});
    // The other tests make all waits in the room 8 times shorter, but this test only 2 times. It needs the time for the
    // roulette, which a busy machine plays slowly.
    _server.Command("hurry 2");
    Press("attack");
    AwaitInRealTime("MultiMusicSelect");
    const Ref<Label> name = FindEverywhere<MultiUserStatusCell>().front()->GetNode()->Find<Label>();
    name->SetText("一二三四五");
    EXPECT_EQ(name->Lines().size(), 1) << "a name of five characters must fit on one line";
    EXPECT_LT(InkOf("一二三四五").Right() + 5, name->GetNode()->Parent()->GetRect()->WorldBounds().Right())
        << "the name must not touch the frame that shows who has decided";
    // Another member has a card from an update that this client does not have yet, and also wears the costume of that
    // card.
    const auto room = SceneManager::GetModule<MultiConnectionHolderModule>();
    Shared::Objects::RoomUser member = room->Users().back();
    member.Card = std::make_shared<Shared::Objects::Card>(Shared::Objects::Card{.Id = 999999});
    member.ClothesCardId = member.Card->Id;
    room->Receiver().OnJoin.Emit(member);
    Press("random");
    AwaitInRealTime("MultiDifficultySelect");
    Press("start");
    AwaitRoomsScreen("MultiLive");
    AwaitRoomsScreen("LiveResultScoreGauge");
    StepUntilArrived([] { return Shows(Player::Data->Profile->Nickname); }, RealSeconds);
    StepUntilArrived(
        [] {
            for (const char* button : {"關閉", "OK", "next"}) {
                if (FindWidget(button)) {
                    Press(button);
                    break;
                }
            }
            return SceneManager::CurrentSceneName() == "LiveResultEvent" && Named("damage");
        },
        RealSeconds);
}

TEST_F(RoomScreensTest, APlayerWhoChoosesNoSongStillJoinsTheLive)
{
    Press("尋找夥伴");
    AwaitRoomsScreen("MultiLive");
    StepUntilArrived([] { return FindFirst<SoundManager>()->Time > 1; }, RealSeconds);
    // The room sends the scores of all members, including the player's own. The live already counts the player's score
    // itself, so the total must stay the same.
    const std::shared_ptr<const MultiScoreData> scores = FindFirst<ScoreView>()->MultiData;
    const int total = scores->Total();
    SceneManager::GetModule<MultiConnectionHolderModule>()->Receiver().OnReceiveLiveInfo.Emit(
        {Player::Data->Profile->Id, {.Score = 12345}});
    EXPECT_TRUE(Shows("12345"));
    EXPECT_EQ(scores->Total(), total);

    // The screen is rebuilt when a developer saves a layout. The live must simply go on.
    SceneManager::RebuildAsync().Forget();
    StepUntil([] { return !SceneManager::IsLoading(); });

    // A player who switches to another program loses the connection to the room, but can finish the song alone. The
    // rewards and the results' screens are then those of a solo live.
    for (const auto& [told, goOn] : {std::pair("通訊中斷。", "1人重新開始"), std::pair("暫停中", "繼續")}) {
        Application::ReportFocus(false);
        StepUntilArrived([told] { return Shows(told); }, RealSeconds);
        StepSeconds(1);
        Application::ReportFocus(true);
        Press(goOn);
    }
    AwaitRoomsScreen("LiveResultScoreGauge");
    StepUntilArrived([] { return bool(FindWidget("next")); }, RealSeconds);
    EXPECT_FALSE(Named("dancer0"));
    Press("next");
    AwaitRoomsScreen("LiveResultScore");
    EXPECT_FALSE(Named("members"));
}

// Joining a battle costs stamina. The server gives it back if the live cannot begin.
TEST_F(RoomScreensTest, AFailedLiveStartSendsThePlayerHome)
{
    Await(SceneManager::DebugStartAsync("MultiLive"));
    _server.Command("stamina 1 3");
    SceneManager::GetModule<MultiConnectionHolderModule>()->Receiver().OnHandleError.Emit(
        Shared::Services::ApiStatusCode::TermsNotValid);
    Acknowledge("活動已結束。");
    AwaitScreen("Home");
    ExpectServerAgrees();
}

TEST_F(RoomScreensTest, ThePlayerCannotQuitIfTheConnectionIsLostAfterTheSong)
{
    Press("尋找夥伴");
    AwaitRoomsScreen("MultiLive");
    StepUntilArrived([] { return FindFirst<SoundManager>()->Time > 1; }, RealSeconds);
    _server.Command("curtain");
    _server.Command("fail ILiveService/FinishAsync 14");
    FindFirst<SoundManager>()->StopForSkip();
    StepUntilArrived([] { return Shows("重試"); }, RealSeconds);

    SceneManager::GetModule<MultiConnectionHolderModule>()->Disconnect();
    StepUntilArrived([] { return Shows("通訊中斷。"); }, RealSeconds);
    EXPECT_FALSE(Shows("退出"));
    EXPECT_EQ(Clock::Scale(), 1) << "the clock must run on, or the results could not open behind the message";
    Press("OK");
    Press("重試");
    AwaitRoomsScreen("LiveResultScoreGauge");
    StepUntilArrived([] { return bool(FindWidget("next")); }, RealSeconds);
    EXPECT_FALSE(Named("dancer0")) << "without the room, the results must be those of a solo live";
}

TEST_F(RoomScreensTest, TheResultsOpenEvenIfTheRoomIsLost)
{
    Press("尋找夥伴");
    AwaitRoomsScreen("MultiLive");
    StepUntilArrived([] { return FindFirst<SoundManager>()->Time > 1; }, RealSeconds);
    _server.Command("curtain");
    _server.Command("drop SendResultAsync before");
    FindFirst<SoundManager>()->StopForSkip();
    AwaitRoomsScreen("LiveResultScoreGauge");
    StepUntilArrived([] { return bool(FindWidget("next")); }, RealSeconds);
}

TEST_F(RoomScreensTest, AMedleyRoomPlaysEveryMembersSongInOrder)
{
    Open<MultiRoomSelectPresenter>([](auto screen) { return screen->InitializeAsync(LiveType::Medley, nullptr); });
    Press("尋找夥伴");
    AwaitRoomsScreen("MultiLive");
    StepUntilArrived([] { return FindFirst<SoundManager>()->Time > 1; }, RealSeconds);
    const auto room = SceneManager::GetModule<MultiConnectionHolderModule>();
    std::vector<int> played;
    for (const ChartMaster* chart : room->Charts().at(Player::Data->Profile->Id))
        played.push_back(chart->MusicPrimaryKey);
    EXPECT_THAT(played, testing::SizeIs(4));
    EXPECT_EQ(played, room->SortedMusicIds());

    room->Disconnect();
    StepUntilArrived([] { return Shows("通訊中斷。"); }, RealSeconds);
    Press("退出");
    AwaitRoomsScreen("MultiRoomSelect");
    EXPECT_EQ(Clock::Scale(), 1);
}

TEST_F(RoomScreensTest, APlayerWhoContinuesAloneCanQuitTheLive)
{
    Press("尋找夥伴");
    AwaitRoomsScreen("MultiLive");
    StepUntilArrived([] { return FindFirst<SoundManager>()->Time > 1; }, RealSeconds);
    EXPECT_FALSE(Named("pause")->Get<Button>()->Interactable());
    SceneManager::GetModule<MultiConnectionHolderModule>()->Disconnect();
    StepUntilArrived([] { return Shows("通訊中斷。"); }, RealSeconds);
    // A tap so soon after the popup has opened must have no effect, because the player's thumbs are still playing the
    // song.
    StepSeconds(0.4f);
    Tap(Labelled("退出"));
    PressAll({"1人重新開始", "pause", "退出", "OK"});
    AwaitRoomsScreen("MultiRoomSelect");
    EXPECT_EQ(Clock::Scale(), 1);
}

TEST_F(RoomScreensTest, APlayerCanLeaveWhileTheMatchBegins)
{
    Press("創建房間");
    Press("房間創建");
    AwaitRoomsScreen("PrivateMultiMatching");
    const auto holder = SceneManager::GetModule<MultiConnectionHolderModule>();
    SceneManager::OnLeaving.Add(holder.Get(), [holder] {
        holder->Receiver().OnBeginMusicSelect.Emit({DateTimeHelper::Now().AddSeconds(60), {}});
    });
    GoBackTo("MultiRoomSelect");
    GoBackTo("Home");
}

TEST_F(RoomScreensTest, ARoomKeyCanBeShownCopiedAndShared)
{
    const EventMaster* event = EventMaster::GetCurrent();
    ASSERT_TRUE(event);
    Open<MultiRoomSelectPresenter>([event](auto screen) { return screen->InitializeAsync(LiveType::Single, event); });
    Press("創建房間");
    Press("房間創建");
    AwaitRoomsScreen("PrivateMultiMatching");
    const auto holder = SceneManager::GetModule<MultiConnectionHolderModule>();
    EXPECT_EQ(holder->EventMaster(), event);
    EXPECT_TRUE(Shows("請多多指教") && Shows("*****"));
    Press("showKey");
    EXPECT_FALSE(Shows("*****"));
    Press("copyKey");
    Acknowledge("已複製。");
    EXPECT_EQ(Clipboard::Get().Text(), holder->PrivateRoomInfo()->Key);
    Press("share");
    AwaitText("私人房間ID:" + holder->PrivateRoomInfo()->Key);
    PressBackKey();

    // A private room does not begin by itself when it is full, so the text must not say that it does.
    const Shared::Objects::RoomUser owner = holder->Users().front();
    for (int number = 1; number < 4; ++number) {
        Shared::Objects::RoomUser guest = owner;
        guest.Id += number;
        guest.JoinAt = owner.JoinAt.AddSeconds(number);
        holder->Receiver().OnJoin.Emit(guest);
    }
    EXPECT_TRUE(Shows("人到齊了，按「邀請NPC」就開始。"));
    GoBackTo("MultiRoomSelect");

    Press("搜尋房間");
    Press("入場");
    StepUntilArrived([] { return Shows("OK"); });
    Press("OK");
    Step(30);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "MultiRoomSelect");
    EXPECT_TRUE(DeepLinkManager::Enabled());
}

} // namespace
