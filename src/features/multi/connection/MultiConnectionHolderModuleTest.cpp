#include "features/multi/connection/MultiConnectionHolderModule.h"

#include "engine/net/RpcError.h"
#include "features/events/common/EventStarter.h"
#include "features/multi/rooms/MultiMatchingPresenter.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "features/multi/rooms/PrivateMultiMatchingPresenter.h"
#include "master/events/EventMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/helpers/DateTimeHelper.h"

using namespace Shared::Objects;
using testing::ElementsAre;

namespace {

// These tests join a real room on the server, which first waits for more members. The tests themselves emit the
// messages that the room would send after this wait.
class MultiConnectionHolderTest : public ScreenTest {
protected:
    static constexpr int FreeRoom = 1;

    MultiConnectionHolderTest()
    {
        Open("Home");
        _holder = Await(SceneManager::LoadModuleAsync<MultiConnectionHolderModule>({}, false));
    }

    std::vector<std::int64_t> UserIds() const
    {
        std::vector<std::int64_t> ids;
        for (const RoomUser& user : _holder->Users())
            ids.push_back(user.Id);
        return ids;
    }

    static Ref<MultiMatchingPresenter> OpenWaitingRoom()
    {
        AwaitRoom(SceneManager::LoadSceneAsync<MultiMatchingPresenter>(
            [](auto screen) { return screen->InitializeAsync(FreeRoom, nullptr); }));
        Settle();
        return Current<MultiMatchingPresenter>();
    }

    void JoinWithTwoOthers(int roomId)
    {
        AwaitRoom(_holder->ConnectAsync(roomId, nullptr));
        _holder->Receiver().OnJoin.Emit({.Id = 70});
        _holder->Receiver().OnJoin.Emit({.Id = 80});
    }

    Ref<MultiConnectionHolderModule> _holder;
};

TEST_F(MultiConnectionHolderTest, APublicRoomFillsUpWithResidents)
{
    std::vector<int> counts;
    _holder->OnUserChanged().Subscribe(_holder.Get(), [&counts](int count) { counts.push_back(count); });
    AwaitRoom(_holder->ConnectAsync(FreeRoom, nullptr));
    // The residents join after a few seconds of real time.
    StepUntilArrived([this] { return _holder->Users().size() == 4; }, 60);
    EXPECT_THAT(counts, ElementsAre(0, 1, 2, 3, 4));
    EXPECT_EQ(_holder->GetUserIndex(1), 0);
    EXPECT_TRUE(_holder->IsRoomOwner() && _holder->IsConnecting());
    Destroy(_holder->GetNode());
    StepSeconds(1);
    EXPECT_FALSE(Shows("通訊中斷。"));
}

TEST_F(MultiConnectionHolderTest, ABattleCannotBeJoinedWithoutEnoughStamina)
{
    Await(BeginEventAsync(EventType::Bingo));
    ChangePlayer("stamina 1 0");
    Open<MultiRoomSelectPresenter>(
        [](auto screen) { return screen->InitializeAsync(LiveType::SingleBattle, EventMaster::GetCurrent()); });
    PressAll({"尋找夥伴", "否", "尋找夥伴", "是"});
    Press("關閉");
    Rest();
    EXPECT_EQ(SceneManager::CurrentSceneName(), "MultiRoomSelect");
}

TEST_F(MultiConnectionHolderTest, ARoomRefusesADeckBelowItsMinimumPower)
{
    const int power = Player::GetMainDeckParameterDetail().Total;
    FillTable<MultiRoomMaster>({{.Id = FreeRoom, .MinimumDeckPower = power + 1}});
    const Task<> joining = _holder->ConnectAsync(FreeRoom, nullptr);
    Acknowledge(std::to_string(power + 1));
    EXPECT_TRUE(joining.IsCancelled());
    EXPECT_FALSE(_holder->Client());

    FillTable<MultiRoomMaster>({{.Id = FreeRoom, .MinimumDeckPower = power}});
    AwaitRoom(_holder->ConnectAsync(FreeRoom, nullptr));
}

TEST_F(MultiConnectionHolderTest, AConnectionLostWhileJoiningIsReportedOnce)
{
    Open<MultiRoomSelectPresenter>([](auto screen) { return screen->InitializeAsync(LiveType::Single, nullptr); });
    const std::pair<std::string, std::vector<const char*>> ways[]{
        {"JoinPublicRoomAsync", {"尋找夥伴"}},
        {"IMultiLiveHub/CreatePrivateRoomAsync", {"創建房間", "房間創建"}},
    };
    for (const auto& [call, buttons] : ways) {
        _server.Command("drop " + call + " before");
        PressAll(buttons);
        StepUntilArrived([] { return Shows("伺服器連接失敗。"); });
        Acknowledge("伺服器連接失敗。");
        StepSeconds(1);
        EXPECT_FALSE(Shows("OK"));
        EXPECT_EQ(SceneManager::CurrentSceneName(), "MultiRoomSelect");
    }
}

TEST_F(MultiConnectionHolderTest, TheOwnerCanRetryOpeningTheRoom)
{
    Open<PrivateMultiMatchingPresenter>(
        [](auto it) { return it->InitializeAsync(Shared::Services::PrivateRoomRequest{.RoomId = FreeRoom}); });
    _server.Command("fail OpenPrivateRoomToPublicAsync 108");
    Press("open");
    StepUntilArrived([] { return Shows("目前無法使用。"); });
    Acknowledge("目前無法使用。");
    Press("open");
    StepUntilArrived([] { return Shows("房間已開放"); });
    ExpectError("108");
}

TEST_F(MultiConnectionHolderTest, APlayerWhoLeavesAfterTheMatchBeginsKeepsTheirPlace)
{
    JoinWithTwoOthers(FreeRoom);
    _holder->Receiver().OnLeave.Emit(70);
    EXPECT_THAT(UserIds(), ElementsAre(1, 80));
    _holder->Receiver().OnBeginMusicSelect.Emit({});
    _holder->Receiver().OnLeave.Emit(80);
    StepSeconds(1);
    EXPECT_THAT(UserIds(), ElementsAre(1, 80));
    EXPECT_THAT(_holder->LeftPlaces(), ElementsAre(1));
    EXPECT_TRUE(_holder->IsConnecting());
}

TEST_F(MultiConnectionHolderTest, ANewSongSelectionClearsThePreviousResults)
{
    JoinWithTwoOthers(FreeRoom);
    auto& room = _holder->Receiver();
    room.OnBeginMusicSelect.Emit({});
    room.OnAllUserDifficultySelected.Emit({110001});
    room.OnBeginLive.Emit({});
    room.OnFinishLive.Emit({70, {}});
    room.OnLeave.Emit(80);
    ASSERT_THAT(_holder->PlayData(), testing::SizeIs(1));

    room.OnBeginMusicSelect.Emit({});
    EXPECT_THAT(_holder->PlayData(), testing::IsEmpty());
    EXPECT_THAT(_holder->SortedMusicIds(), testing::IsEmpty());
    EXPECT_THAT(_holder->LeftPlaces(), testing::IsEmpty());
    EXPECT_TRUE(std::ranges::none_of(_holder->Users(), &RoomUser::IsPlaying));
}

TEST_F(MultiConnectionHolderTest, TheMemberListMarksMembersWhoHaveLeft)
{
    Await(SceneManager::DebugStartAsync("MultiDifficultySelect"));
    const auto& room = SceneManager::GetModule<MultiConnectionHolderModule>()->Receiver();
    room.OnBeginMusicSelect.Emit({});
    room.OnSelectDifficulty.Emit({3, {}});
    room.OnLeave.Emit(3);
    EXPECT_THAT(TextOf("members"), testing::EndsWith("mock user2 已離開 mock user3 選擇中… 0 / 3"));
}

TEST_F(MultiConnectionHolderTest, ALostConnectionLeadsBackToTheRoomSelection)
{
    Open("StockList");
    JoinWithTwoOthers(FreeRoom);
    _holder->Receiver().OnBeginMusicSelect.Emit({});
    _holder->Disconnect();
    StepUntilArrived([] { return Shows("通訊中斷。"); });
    Acknowledge("通訊中斷。");
    AwaitScreen("MultiRoomSelect");
}

TEST_F(MultiConnectionHolderTest, LosingTheRoomBeforeTheLiveShowsAHintAboutSwitchingApps)
{
    JoinWithTwoOthers(FreeRoom);
    _holder->Receiver().OnBeginMusicSelect.Emit({});
    _holder->Receiver().OnAllUserDifficultySelected.Emit({110001});
    _holder->Disconnect();
    StepUntilArrived([] { return Shows("LIVE中切到別的程式，也會離開房間。"); });
}

// Most screens of a room have no button to leave them. So after the connection is lost, the player must be led out even
// if the server refuses to list the bosses.
TEST_F(MultiConnectionHolderTest, TheTitleOpensIfARaidRoomIsLostAndTheBossesCannotLoad)
{
    constexpr int BossRoom = 31;
    Await(BeginEventAsync(EventType::Raid));
    AwaitRoom(_holder->ConnectAsync(BossRoom, EventMaster::GetCurrent()));
    _server.Command("fail GetActiveBossesAsync 108");
    _holder->Disconnect();
    StepUntilArrived([] { return Shows("通訊中斷。"); });
    Acknowledge("通訊中斷。");
    Acknowledge("目前無法使用。");
    AwaitScreen("Title");
    ExpectError("108");
}

TEST_F(MultiConnectionHolderTest, LosingTheRoomDuringAScreenChangeShowsAMessageAfterwards)
{
    JoinWithTwoOthers(FreeRoom);
    const Completion<> ready;
    const Task<> change = SceneManager::LoadSceneAsync("StockList", [ready](auto) { return ready.Get(); });
    _holder->Disconnect();
    StepUntilArrived([this] { return !_holder->IsConnecting(); });
    StepSeconds(1);
    ready.Complete();
    Await(change);
    Acknowledge("通訊中斷。");
    AwaitScreen("MultiRoomSelect");
}

// The connection is lost just when the room's next screen is about to open. That screen must not open, because it would
// close the popup before the player has read the message.
TEST_F(MultiConnectionHolderTest, TheDisconnectionMessageStaysUntilItIsRead)
{
    const auto screen = OpenWaitingRoom();
    screen->Holder()->Receiver().OnBeginMusicSelect.Emit({});
    screen->Holder()->Disconnect();
    StepUntilArrived([] { return Shows("通訊中斷。"); });
    StepSeconds(5);
    Acknowledge("通訊中斷。");
    AwaitScreen("MultiRoomSelect");
}

TEST_F(MultiConnectionHolderTest, APlayerWhoIsLeavingARoomIsNotTakenToItsNextScreen)
{
    const auto screen = OpenWaitingRoom();
    const Task<> leaving = SceneManager::LoadSceneAsync("StockList", [](auto) { return Delay(5); });
    screen->Holder()->Receiver().OnBeginMusicSelect.Emit({});
    screen->Holder()->Disconnect();
    StepUntilArrived([&] { return !screen->Holder()->IsConnecting(); });
    Await(leaving);
    StepSeconds(3);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "StockList");
}

// Another member logged in after a release, so their tables are newer. They have chosen a song that this client does
// not know yet.
TEST_F(MultiConnectionHolderTest, AnUnknownSongMakesThePlayerLeaveTheRoom)
{
    const auto screen = OpenWaitingRoom();
    auto& room = screen->Holder()->Receiver();
    room.OnBeginMusicSelect.Emit({DateTimeHelper::Now().AddSeconds(60), {}});
    AwaitScreen("MultiMusicSelect");
    room.OnBeginDifficultySelect.Emit({{{70, 999999, false}}, {}, {}});
    StepUntilArrived([] { return Shows("通訊中斷。"); });
    Acknowledge("通訊中斷。");
    AwaitScreen("MultiRoomSelect");
    ExpectError("999999");
}

TEST_F(MultiConnectionHolderTest, NoMessageAppearsIfAnAutomaticallyChosenSongIsRefused)
{
    for (const bool isPressed : {true, false}) {
        Open("StockList");
        const auto waiting = OpenWaitingRoom();
        _server.Command("fail SelectMusicAsync 125");
        const Date deadline = DateTimeHelper::Now().AddSeconds(isPressed ? 60 : 8);
        waiting->Holder()->Receiver().OnBeginMusicSelect.Emit({deadline, {}});
        AwaitScreen("MultiMusicSelect");
        if (isPressed)
            Press("random");
        StepUntilArrived([this] { return !TakeErrors().empty(); }, 30);
        StepSeconds(1);
        EXPECT_EQ(Shows("道具不足。"), isPressed);
    }
}

// If the player has not pressed the start button by the deadline, the game sends the difficulty that is selected on the
// screen. If it sent nothing, the server would choose a difficulty.
TEST_F(MultiConnectionHolderTest, TheSelectedDifficultyIsSentAtTheDeadline)
{
    const auto waiting = OpenWaitingRoom();
    auto& room = waiting->Holder()->Receiver();
    room.OnBeginMusicSelect.Emit({DateTimeHelper::Now().AddSeconds(60), {}});
    AwaitScreen("MultiMusicSelect");
    _server.Command("fail SelectDifficultyAsync 125");
    room.OnBeginDifficultySelect.Emit({{{1, 110001, false}}, DateTimeHelper::Now(), {}});
    AwaitScreen("MultiDifficultySelect");
    StepUntilArrived([this] { return !TakeErrors().empty(); });
}

TEST_F(MultiConnectionHolderTest, LosingTheRoomLetsThePlayerFinishAlone)
{
    JoinWithTwoOthers(FreeRoom);
    _holder->Receiver().OnBeginLive.Emit({});
    const auto interrupted = _holder->OnInterruptLive().Next(_holder.Get());
    _holder->Disconnect();
    StepUntilArrived([&] { return interrupted.IsDone(); });

    const auto ended = _holder->Receiver().OnAllUserLiveEnded.Next(_holder.Get());
    Await(_holder->Client()->SendLiveInfoAsync({.Score = 77}));
    EXPECT_EQ(_holder->PlayData().at(1).Score.Score, 77);
    Await(_holder->Client()->SendResultAsync({}));
    EXPECT_TRUE(ended.IsDone());
    EXPECT_FALSE(Shows("通訊中斷。"));
}

TEST_F(MultiConnectionHolderTest, LosingTheRoomEndsTheWaitForOtherPlayers)
{
    JoinWithTwoOthers(FreeRoom);
    _holder->Receiver().OnFinishLive.Emit({1, {}});
    const auto ended = _holder->Receiver().OnAllUserLiveEnded.Next(_holder.Get());
    _holder->Disconnect();
    StepUntilArrived([&] { return ended.IsDone(); });
}

TEST_F(MultiConnectionHolderTest, TheGameRetriesRejoiningARoomIfTheConnectionDrops)
{
    AwaitRoom(_holder->CreatePrivateRoomAsync({.RoomId = FreeRoom}));
    _holder->Receiver().OnFinishLive.Emit({1, {}});
    _server.Command("drop ReJoinPrivateRoomAsync before");
    // The lost connection has left the room empty, so the server has closed the room.
    EXPECT_THROW(AwaitRoom(_holder->ReJoinPrivateRoomAsync()), RpcError);
    EXPECT_FALSE(Shows("通訊中斷。"));
}

TEST_F(MultiConnectionHolderTest, TheChosenChartsAreSortedIntoTheOrderOfTheSongs)
{
    auto& receiver = _holder->Receiver();
    receiver.OnSelectDifficulty.Emit({70, {1100014, 1300013, 1100012, 1200011}});
    receiver.OnAllUserDifficultySelected.Emit({110001, 120001, 110001, 130001});
    const auto chart = [](int id) { return ChartMaster::Get(id); };
    EXPECT_THAT(_holder->Charts().at(70), ElementsAre(chart(1100014), chart(1200011), chart(1100012), chart(1300013)));

    receiver.Reset();
    receiver.OnAllUserDifficultySelected.Emit({110001});
    EXPECT_TRUE(_holder->Charts().empty());
}

} // namespace
