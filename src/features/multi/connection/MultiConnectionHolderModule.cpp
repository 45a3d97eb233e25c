#include "features/multi/connection/MultiConnectionHolderModule.h"

#include "app/links/ChangeOrGoToTitle.h"
#include "engine/net/RpcError.h"
#include "features/events/raid/RaidBossSelectPresenter.h"
#include "features/multi/connection/MockMultiLiveHub.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "framework/appbase/Popup.h"
#include "framework/input/WithInput.h"
#include "framework/scene/SceneManager.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "net/ApiClient.h"
#include "net/hub/MultiLiveHubClient.h"
#include "shared/Player.h"
#include "shared/api/IMatchingService.h"
#include "shared/logic/RoomRules.h"

using namespace Shared::Services;
using namespace Shared::StreamingHub;

REGISTER_COMPONENT(MultiConnectionHolderModule, RoomMembersModule);

static constexpr float PingSeconds = 1;

Task<> MultiConnectionHolderModule::ConnectAsync(int roomId, const ::EventMaster* eventMaster)
{
    _master = MultiRoomMaster::Get(roomId);
    _eventMaster = eventMaster;
    const MatchingResponse matching =
        co_await ApiClient::Create<IMatchingService>().PublicMatchingAsync(roomId, eventMaster ? eventMaster->Id : 0);
    co_await JoinRoomAsync(matching.RoomServerUrl,
                           [&](MultiLiveHubCalls& hub) { return hub.JoinPublicRoomAsync(matching.Token); });
}

Task<> MultiConnectionHolderModule::ConnectAsync(std::string key)
{
    co_await JoinPrivateRoomAsync(std::move(key));
    if (_privateRoomInfo->IsFairUse)
        TellOfFreeSongsAsync().Forget();
}

Task<> MultiConnectionHolderModule::CreatePrivateRoomAsync(PrivateRoomRequest request)
{
    const PrivateRoomResponse room = co_await ApiClient::Create<IMatchingService>().CreatePrivateRoomAsync(request);
    SetRoomInfo(room.Info);
    co_await JoinRoomAsync(room.Matching.RoomServerUrl, [&](MultiLiveHubCalls& hub) {
        return hub.CreatePrivateRoomAsync(room.Info.Key, room.Matching.Token);
    });
}

Task<> MultiConnectionHolderModule::ReJoinPrivateRoomAsync()
{
    if (_isConnecting) {
        if (auto users = co_await CatchCancel(_client->ReJoinPrivateRoomAsync())) {
            BeginAnew();
            co_return SetUsers(std::move(*users));
        }
        // The connection has just been lost, which has cancelled the call. Waits one frame, so that
        // WaitDisconnectAsync() notices the loss before BeginAnew() resets the phase of the room. After the reset,
        // WaitDisconnectAsync() would no longer know that the live is over. It would show a message and lead the player
        // out of the room.
        co_await NextFrame();
    }
    BeginAnew();
    // Only a connection that was in the room before can rejoin it directly. A new connection has to join with the key
    // and a new token, because each token is valid for one join only.
    co_await JoinPrivateRoomAsync(_privateRoomInfo.value().Key);
}

void MultiConnectionHolderModule::Disconnect()
{
    if (_connection)
        _connection->DisposeAsync().Forget();
}

std::string MultiConnectionHolderModule::LossInLive()
{
    return GetText(CommonTextType::NetworkDisconnected) + "\nLIVE中切到別的程式，也會離開房間。";
}

Task<> MultiConnectionHolderModule::BackSceneAsync() const
{
    // The screen with the bosses asks the server for them. If the server refuses, the player goes to the title screen,
    // or to the home screen if the event is over.
    if (_master->IsRaidRoom)
        return ChangeOrGoToTitleAsync(SceneManager::BackToAsync<RaidBossSelectPresenter>(
            [event = _eventMaster](auto screen) { return screen->InitializeAsync(event, /*isMulti*/ true); }));
    return SceneManager::BackToAsync<MultiRoomSelectPresenter>(
        [type = _master->Type, event = _eventMaster](auto screen) { return screen->InitializeAsync(type, event); });
}

void MultiConnectionHolderModule::GoOnAlone(const MultiRoomMaster* kind)
{
    _master = kind;
    _client = std::make_shared<MockMultiLiveHub>(Player::Data->Profile->Id, _receiver);
}

const RaidBossMaster* MultiConnectionHolderModule::GetRaidBossMaster() const
{
    return _master && _eventMaster ? RaidBossMaster::OfRoom(_eventMaster->Id, _master->Id) : nullptr;
}

bool MultiConnectionHolderModule::IsBattle() const
{
    return _master && _master->Type == LiveType::SingleBattle;
}

void MultiConnectionHolderModule::OnWake()
{
    RoomMembersModule::OnWake();
    _receiver->OnLeave.Subscribe(this, [this](UserId userId) {
        if (userId == Player::Data->Profile->Id)
            Disconnect();
    });
    // Remembers that the room is open to strangers. The screen of the room shows this, also after a live.
    _receiver->OnPrivateRoomOpened.Subscribe(this, [this] {
        if (_privateRoomInfo)
            _privateRoomInfo->IsOpened = true;
    });
}

void MultiConnectionHolderModule::OnDestroy()
{
    _isConnecting = false;
    Disconnect();
}

void MultiConnectionHolderModule::SetRoomInfo(const Shared::Services::PrivateRoomInfo& info)
{
    _master = MultiRoomMaster::Get(info.RoomId);
    _eventMaster = ::EventMaster::GetOrDefault(info.EventId);
    _privateRoomInfo = info;
}

Task<> MultiConnectionHolderModule::JoinPrivateRoomAsync(std::string key)
{
    const PrivateRoomResponse room = co_await ApiClient::Create<IMatchingService>().JoinPrivateRoomAsync(key);
    SetRoomInfo(room.Info);
    co_await JoinRoomAsync(room.Matching.RoomServerUrl,
                           [&](MultiLiveHubCalls& hub) { return hub.JoinPrivateRoomAsync(key, room.Matching.Token); });
}

Task<> MultiConnectionHolderModule::JoinRoomAsync(std::string roomServerUrl, JoinCall join)
{
    const auto* bonus = Shared::Logic::BonusInRoom(_master->Type, _eventMaster);
    if (!_master->CanJoin(Player::GetMainDeckParameterDetail(bonus).Total)) {
        co_await WithInputAsync([this] {
            return Popup().ShowOkPopupAsync(Format(CommonTextType::NotEnoughDeckPower, _master->MinimumDeckPower));
        });
        co_await CancelHere();
    }

    _channel = ApiClient::CreateChannel(std::move(roomServerUrl), false);
    _client = _connection = MultiLiveHubClient::Connect(*_channel, MultiLiveHubReceiver::ForwardingTo(_receiver));
    _isConnecting = true;
    WaitDisconnectAsync(_connection).Forget();
    PingAsync(_connection).Forget();
    if (auto users = co_await CatchCancel(join(*_connection)))
        co_return SetUsers(std::move(*users));
    // The connection was lost while joining. Throws an error, so that the player sees a message, as when the room
    // refuses to let them in. WaitDisconnectAsync() cannot show the message, because this module is destroyed when the
    // room's screen does not open.
    if (std::exchange(_isConnecting, false))
        throw RpcError(RpcStatus::Unavailable, "The connection to the room was lost while joining it");
    co_await CancelHere();
}

Task<> MultiConnectionHolderModule::TellOfFreeSongsAsync()
{
    co_await SceneManager::EndOfLoading(this);
    co_await Popup().ShowOkPopupAsync(CommonTextType::FairUseMusicOnlyNotice);
}

// Pings the room every second. This tells the server that its latest messages, such as the beginning of a live, have
// arrived. If a ping fails, the pings just stop: WaitDisconnectAsync() notices when the connection ends.
Task<> MultiConnectionHolderModule::PingAsync(std::shared_ptr<MultiLiveHubClient> connection)
{
    do
        co_await Delay(PingSeconds);
    while (connection->WaitForDisconnect().IsRunning() && co_await Outcome(connection->PingAsync()));
}

Task<> MultiConnectionHolderModule::WaitDisconnectAsync(std::shared_ptr<MultiLiveHubClient> connection)
{
    co_await connection->WaitForDisconnect();
    const bool isByOwnEnd = !std::exchange(_isConnecting, false);
    if (isByOwnEnd)
        co_return;

    const Phase phase = CurrentPhase();
    if (phase == Phase::Live || phase == Phase::FinishLive) {
        GoOnAlone(_master);
        // In Phase::FinishLive, the player's result has already been sent, and the screen is waiting for the other
        // members. The lost room cannot end this wait, so OnAllUserLiveEnded is emitted instead.
        (phase == Phase::Live ? _onInterruptLive : _receiver->OnAllUserLiveEnded).Emit();
        co_return;
    }
    // Normally the room tells the game when to open the next screen, but this room is lost. So the player is led out of
    // the room when the popup below has closed, even if it was closed by a change of screen.
    const OnExit goBack([room = Ref(this)] {
        if (room)
            room->BackSceneAsync().Forget();
    });
    const bool isLiveLoading = phase == Phase::Choosing && !SortedMusicIds().empty();
    const std::string message = isLiveLoading ? LossInLive() : GetText(CommonTextType::NetworkDisconnected);
    co_await SceneManager::EndOfLoading(this);
    co_await WithInputAsync([&message] { return Popup().ShowOkPopupAsync(message); });
}
