#include "net/hub/MultiLiveHubClient.h"

#include "core/Log.h"
#include "engine/net/RpcChannel.h"
#include "engine/net/RpcStream.h"

namespace Shared::StreamingHub {

namespace {

template <class... Parameters, class Operation>
void Offer(const HubMessage& push, const HubMethod<void(Parameters...)>& method, IMultiLiveHubReceiver& receiver,
           Operation operation)
{
    if (push.MethodId != method.Id)
        return;
    std::tuple<Parameters...> arguments;
    try {
        arguments = method.Unpack(push.Value);
    } catch (const SerializationError& error) {
        LOG_ERROR("The data of the push {} is invalid: {}", method.Name, error.what());
        return;
    }
    std::apply(std::bind_front(operation, &receiver), arguments);
}

} // namespace

std::shared_ptr<MultiLiveHubClient> MultiLiveHubClient::Connect(RpcChannel& channel,
                                                                std::shared_ptr<IMultiLiveHubReceiver> receiver)
{
    auto client = std::make_shared<MultiLiveHubClient>();
    client->_receiver = std::move(receiver);
    client->_stream = channel.OpenStream(fmt::format("/{}", IMultiLiveHub::Path));

    // A handler may release the last reference to this client. So the client keeps a reference to itself while it
    // handles a message.
    MultiLiveHubClient* self = client.get();
    client->_stream->OnMessage.Add(&self->_listening,
                                   [self](const Bytes& bytes) { self->shared_from_this()->Receive(bytes); });
    // Not called when this client has ended the connection itself.
    client->_stream->OnEnd.Add(&self->_listening, [self](const RpcError& error) {
        LOG_WARNING("The connection to the room has ended: {}",
                    error.Is(RpcStatus::Ok) ? "the server has closed it" : error.what());
        self->shared_from_this()->End();
    });
    return client;
}

Task<> MultiLiveHubClient::DisposeAsync()
{
    shared_from_this()->End();
    return {};
}

Task<Bytes> MultiLiveHubClient::SendAsync(std::int32_t methodId, Bytes argument)
{
    if (!_stream)
        return FailedTask<Bytes>(std::make_exception_ptr(HubDisposedError()));

    const Completion<Bytes> reply;
    _pending.emplace(++_lastMessageId, PendingCall{methodId, reply});
    _stream->Write(HubMessage{_lastMessageId, methodId, std::move(argument)}.Write());
    return reply.Get();
}

void MultiLiveHubClient::Receive(ByteView bytes)
{
    HubMessage message;
    std::exception_ptr readError;
    try {
        message.Read(bytes);
    } catch (const SerializationError&) {
        readError = std::current_exception();
    }

    if (message.MessageId)
        Answer(std::move(message), readError);
    else if (readError)
        LOG_ERROR("The room sent a message with invalid data: {}", MessageOf(readError));
    else
        Dispatch(message);
}

void MultiLiveHubClient::Answer(HubMessage reply, std::exception_ptr readError)
{
    const auto found = _pending.extract(*reply.MessageId);
    if (!found)
        return;

    const PendingCall& call = found.mapped();
    if (readError)
        call.Reply.Fail(readError);
    else if (reply.Error)
        call.Reply.Fail(
            std::make_exception_ptr(RpcError(static_cast<RpcStatus>(reply.Error->Status), reply.Error->Detail)));
    else if (reply.MethodId != call.MethodId)
        call.Reply.Fail(std::make_exception_ptr(SerializationError("The room sent the reply of another method")));
    else
        call.Reply.Complete(std::move(reply.Value));
}

void MultiLiveHubClient::Dispatch(const HubMessage& push)
{
    using Pushes = MultiLivePushes;
    using Receiver = IMultiLiveHubReceiver;

    const auto receiver = _receiver;
    const auto offer = [&](const auto& method, auto operation) { Offer(push, method, *receiver, operation); };
    offer(Pushes::OnJoin, &Receiver::OnJoin);
    offer(Pushes::OnLeave, &Receiver::OnLeave);
    offer(Pushes::OnReceiveStamp, &Receiver::OnReceiveStamp);
    offer(Pushes::OnPrivateRoomOpened, &Receiver::OnPrivateRoomOpened);
    offer(Pushes::OnBeginMusicSelect, &Receiver::OnBeginMusicSelect);
    offer(Pushes::OnSelectMusic, &Receiver::OnSelectMusic);
    offer(Pushes::OnBeginDifficultySelect, &Receiver::OnBeginDifficultySelect);
    offer(Pushes::OnSelectDifficulty, &Receiver::OnSelectDifficulty);
    offer(Pushes::OnAllUserDifficultySelected, &Receiver::OnAllUserDifficultySelected);
    offer(Pushes::OnBeginLive, &Receiver::OnBeginLive);
    offer(Pushes::OnReceiveLiveInfo, &Receiver::OnReceiveLiveInfo);
    offer(Pushes::OnReceiveFeverAvailable, &Receiver::OnReceiveFeverAvailable);
    offer(Pushes::OnAllUserFeverAvailable, &Receiver::OnAllUserFeverAvailable);
    offer(Pushes::OnFinishLive, &Receiver::OnFinishLive);
    offer(Pushes::OnAllUserLiveEnded, &Receiver::OnAllUserLiveEnded);
    offer(Pushes::OnHandleError, &Receiver::OnHandleError);
}

void MultiLiveHubClient::End()
{
    if (!_stream)
        return;
    _stream = nullptr;
    _receiver = nullptr; // otherwise this client and its receiver could hold references to each other for ever
    for (const auto& [messageId, call] : std::exchange(_pending, {}))
        call.Reply.Cancel();
    _disconnected.Complete();
}

} // namespace Shared::StreamingHub
