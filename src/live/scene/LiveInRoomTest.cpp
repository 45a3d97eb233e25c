#include "debug/robot/Robot.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Camera.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/Button.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "framework/appbase/Option.h"
#include "live/display/ScoreView.h"
#include "live/scene/FeverManager.h"
#include "live/scene/FeverViews.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/testing/LiveTest.h"
#include "shared/api/ILiveService.h"

namespace {

using Shared::StreamingHub::MultiLiveHubCalls;
using testing::ElementsAre;

struct FeverCountingHub final : MultiLiveHubCalls {
    int Announcements = 0;

    Task<Bytes> SendAsync(std::int32_t methodId, Bytes) override
    {
        Announcements += methodId == Shared::StreamingHub::IMultiLiveHub::SendFeverAvailableAsync.Id;
        return DoneTask(Bytes{0xC0});
    }
};

// Starts a solo live, joins a real room, and then makes the live behave as if it were played in this room. During the
// song, the tests make up the messages of the room.
class LiveInRoomTest : public LiveTest {
protected:
    static constexpr int FreeRoom = 1;
    static constexpr int BattleRoom = 21;
    static constexpr std::int64_t Other = 70;

    void StartInRoom(int roomId, bool hasFeverSupport = false)
    {
        Start(Prepare({Easy}));
        _live = FindFirst<LiveMainPresenter>();
        EXPECT_FALSE(_live->CreateFinishRequest().IsConnecting);

        _holder = Await(SceneManager::LoadModuleAsync<MultiConnectionHolderModule>({}, false));
        AwaitRoom(_holder->ConnectAsync(roomId, nullptr));
        Pushes().OnJoin.Emit({.Id = Other});
        Pushes().OnBeginLive.Emit({});
        const_cast<std::shared_ptr<MultiLiveHubCalls>&>(_holder->Client()) = _hub;

        EXPECT_EQ(FindFirst<FeverManager>()->TimeLeft(), 1) << "the fever of the song must not have begun yet";
        FeverPlan plan;
        std::tie(plan.PrepareTime, plan.FinishPrepareTime, plan.BeginTime, plan.EndTime) = std::tuple(8, 14, 15, 19);
        plan.NeedCount = 2;
        plan.Multiplier = 3;
        plan.HasFeverSupport = hasFeverSupport;
        FindFirst<FeverManager>()->SetData(plan);

        _canvas = Instantiate(Layouts::Parse(R"(<Canvas enabled="no"/>)"))->Find<Canvas>(WithInactive);
        const auto views = _live->InitializeMulti(_holder, _canvas);
        EXPECT_EQ(views.Score, FindFirst<ScoreView>());
        views.OnFeverStatusChanged.Subscribe(_live.Get(), [this](FeverStatus status) { _seen.push_back(status); });
    }

    Shared::StreamingHub::MultiLiveHubReceiver& Pushes() const { return _holder->Receiver(); }

    std::vector<bool> ShownMembers() const
    {
        std::vector<bool> shown;
        for (const auto& cutin : _live->GetNode()->FindAll<FeverCharacterCutin>(WithInactive))
            shown.push_back(cutin->GetNode()->IsActive());
        return shown;
    }

    float ScorePerNoteUntil(float time)
    {
        const int score = _model->Score();
        const int combo = _model->ToScoreData().MaxCombo;
        PlayUntil(time);
        return static_cast<float>(_model->Score() - score) / static_cast<float>(_model->ToScoreData().MaxCombo - combo);
    }

    const Robot _robot{{}};
    const std::shared_ptr<FeverCountingHub> _hub = std::make_shared<FeverCountingHub>();
    Ref<LiveMainPresenter> _live;
    Ref<MultiConnectionHolderModule> _holder;
    Ref<Canvas> _canvas;
    std::vector<FeverStatus> _seen;
};

TEST_F(LiveInRoomTest, TheFeverStartsWhenAllGaugesAreFull)
{
    using enum FeverStatus;
    StartInRoom(FreeRoom);
    const float plain = ScorePerNoteUntil(13.9f);
    EXPECT_EQ(_hub->Announcements, 1);

    Pushes().OnReceiveFeverAvailable.Emit(Other);
    Pushes().OnReceiveFeverAvailable.Emit(Other + 1000);
    EXPECT_THAT(ShownMembers(), ElementsAre(false, true, false, false));
    Pushes().OnAllUserFeverAvailable.Emit();
    PlayUntil(15.05f);
    EXPECT_GT(ScorePerNoteUntil(18.9f), 2.5f * plain);

    PlayUntil(19.1f);
    Pushes().OnAllUserFeverAvailable.Emit();
    Step();
    EXPECT_THAT(_seen, ElementsAre(None, Prepare, Ready, Active, Disabled));
}

TEST_F(LiveInRoomTest, NoFeverStartsUnlessAllMembersAreReady)
{
    using enum FeverStatus;
    StartInRoom(FreeRoom);
    PlayUntil(16);
    EXPECT_THAT(_seen, ElementsAre(None, Prepare, Disabled));
    Pushes().OnReceiveFeverAvailable.Emit(Other);
    EXPECT_THAT(ShownMembers(), testing::Each(false));
}

TEST_F(LiveInRoomTest, FeverSupportStartsTheFeverWithoutTheOtherMembers)
{
    using enum FeverStatus;
    Option::Current().ShowFeverEffect = false;
    StartInRoom(FreeRoom, true);
    Pushes().OnReceiveFeverAvailable.Emit(Other);
    PlayUntil(16);
    EXPECT_THAT(_seen, ElementsAre(None, Prepare, Ready, Active));
    EXPECT_THAT(ShownMembers(), testing::Each(false));
}

TEST_F(LiveInRoomTest, MembersWhoJoinARunningFeverDisappearAtItsEnd)
{
    using enum FeverStatus;
    StartInRoom(FreeRoom, true);
    PlayUntil(16);
    Pushes().OnReceiveFeverAvailable.Emit(Other);
    EXPECT_TRUE(ShownMembers().at(1));
    PlayUntil(19.1f);
    const auto member = _live->GetNode()->FindAll<FeverCharacterCutin>(WithInactive).at(1);
    EXPECT_TRUE(member->GetNode()->Get<ClipPlayer>()->IsPlaying("Fever_Finish"));
    Pushes().OnAllUserFeverAvailable.Emit();
    StepSeconds(0.1f);
    EXPECT_THAT(_seen, ElementsAre(None, Prepare, Ready, Active, Disabled));
}

TEST_F(LiveInRoomTest, AFeverThatStartsLateEndsOnTime)
{
    using enum FeverStatus;
    StartInRoom(FreeRoom);
    PlayUntil(14.1f);
    Pushes().OnAllUserFeverAvailable.Emit();
    PlayUntil(16);
    const auto banner = FindFirst<FeverFullChargeAnimation>()->GetNode();
    EXPECT_EQ(banner->Get<CanvasGroup>()->Alpha(), 1);
    EXPECT_EQ(banner->GetRect()->Angles().z, 0);
    PlayUntil(20);
    EXPECT_EQ(banner->Get<CanvasGroup>()->Alpha(), 0);
    EXPECT_THAT(_seen, ElementsAre(None, Prepare, Disabled, Ready, Active, Disabled));
}

TEST_F(LiveInRoomTest, ABattleHasNoFeverAndNoPause)
{
    StartInRoom(BattleRoom);
    EXPECT_TRUE(_canvas->IsEnabled());
    EXPECT_EQ(_canvas->GetCamera(), _live->GetNode()->Find<Camera>());
    EXPECT_FALSE(Named("pause")->Find<Button>()->IsInteractable());
    Pushes().OnAllUserFeverAvailable.Emit();
    PlayUntil(16);
    EXPECT_THAT(_seen, ElementsAre(FeverStatus::Disabled));
    EXPECT_EQ(_hub->Announcements, 0);

    EXPECT_TRUE(_live->CreateFinishRequest().IsConnecting);
    _holder->Disconnect();
    StepUntilArrived([this] { return !_live->CreateFinishRequest().IsConnecting; });
}

} // namespace
