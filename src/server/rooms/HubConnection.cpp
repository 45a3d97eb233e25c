#include "server/rooms/HubConnection.h"

#include "core/Log.h"
#include "server/GameServer.h"

namespace Server {

using Shared::Services::ApiStatusCode;

namespace {

// A call that fails because the disk is full is tried again for a while before it is refused, because a whole room may
// be waiting for what this member sends.
constexpr int MostTries = 20;
constexpr double SecondsBetweenTries = 1;

std::string PathOf(const Routes& routes, std::int32_t methodId)
{
    const auto route = routes.HubMethods.find(methodId);
    return "IMultiLiveHub/" + (route == routes.HubMethods.end() ? fmt::to_string(methodId) : route->second.Name);
}

} // namespace

void HubConnection::Serve(GameServer& server, std::shared_ptr<IncomingCall> stream)
{
    std::make_shared<HubConnection>(server, std::move(stream))->ReadNext();
}

HubConnection::HubConnection(GameServer& server, std::shared_ptr<IncomingCall> stream)
    : _server(server), _stream(std::move(stream))
{
}

void HubConnection::Close(std::string_view reason)
{
    LOG_WARNING("The room's connection to user {} is closed: {}", UserId.value_or(0), reason);
    _stream->Finish({});
}

void HubConnection::ReadNext()
{
    _stream->Read([self = shared_from_this()](std::optional<Bytes> message) {
        if (!message) {
            self->_stream->Finish({});
            return self->TellDisconnect();
        }
        self->Receive(*message);
        self->ReadNext();
    });
}

void HubConnection::Receive(const Bytes& bytes, int formerTries)
{
    HubMessage message;
    try {
        message.Read(bytes);
    } catch (const SerializationError& error) {
        LOG_WARNING("The room's connection to user {} is closed: a message cannot be read: {}", UserId.value_or(0),
                    error.what());
        return _stream->Finish({.Status = static_cast<int>(ApiStatusCode::BadRequest)});
    }

    const std::string path = PathOf(_server.Handlers(), message.MethodId);
    const auto fault = _server.PlannedFaults().TakeForCall(path);
    if (fault && fault->Kind == CallFault::DropBefore)
        return _stream->ResetConnection();

    HubMessage reply{.MessageId = message.MessageId, .MethodId = message.MethodId};
    try {
        if (fault && fault->Kind == CallFault::Fail)
            throw Refusal(static_cast<ApiStatusCode>(fault->Status), fault->Detail);
        reply.Value = Run(message, path);
    } catch (...) {
        if (formerTries + 1 < MostTries && IsStorageFailure())
            return _server.Settings().Schedule(SecondsBetweenTries, [self = shared_from_this(), bytes, formerTries] {
                self->Receive(bytes, formerTries + 1);
            });
        const Refusal refusal = CurrentRefusal(path, UserId);
        reply.Error = HubMessage::Failure{static_cast<int>(refusal.Code), refusal.Detail};
    }

    if (fault && fault->Kind == CallFault::DropAfter)
        _stream->ResetConnection();
    else if (reply.MessageId && fault && fault->Kind == CallFault::Delay)
        _server.Settings().Schedule(fault->Seconds, [self = shared_from_this(), reply] { self->Send(reply); });
    else if (reply.MessageId)
        Send(reply);
}

Bytes HubConnection::Run(const HubMessage& message, const std::string& path)
{
    const auto route = _server.Handlers().HubMethods.find(message.MethodId);
    if (route == _server.Handlers().HubMethods.end())
        RefuseUnknownMethod(path);

    Call call(_server, {.Host = _stream->Head().Host, .Connection = shared_from_this()});
    if (UserId)
        call.ActAs(*UserId);
    Require(UserId || route->second.Who != Access::User, ApiStatusCode::UserSessionNotValid);
    Bytes result = route->second.Handle(call, message.Value);
    call.Commit();
    return result;
}

void HubConnection::Send(const HubMessage& message)
{
    _stream->Write(message.Write());
}

void HubConnection::SendAfterCommit(HubMessage message)
{
    _server.CurrentCall()->AfterCommit(
        [self = shared_from_this(), message = std::move(message)] { self->Send(message); });
}

void HubConnection::TellDisconnect()
{
    for (const auto& handler : _server.Handlers().DisconnectHandlers) {
        RunGuarded([&] {
            Call::RunUntilStored(_server, {.Connection = shared_from_this()}, [this, &handler](Call& call) {
                if (UserId)
                    call.ActAs(*UserId);
                handler(call);
            });
        });
    }
}

} // namespace Server
