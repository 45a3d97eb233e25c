#include "engine/net/RpcChannel.h"

#include "core/SteppedHeaders.h"
#include "core/Strings.h"
#include "engine/app/Clock.h"
#include "engine/app/WorkQueue.h"
#include "engine/base/OnExit.h"
#include "engine/net/RpcConnection.h"
#include "engine/net/RpcStream.h"
#include "engine/tasks/Completion.h"
#include "engine/tasks/Waits.h"

namespace Engine {

RpcChannel::RpcChannel(std::string target, std::string roots, std::span<const RpcOption> options)
    : _target(std::move(target)), _connection(RpcConnection::Make(_target, std::move(roots), options))
{
}

Task<RpcReply> RpcChannel::CallAsync(std::string path, Headers headers, Bytes body)
{
    if (Clock::IsStepped())
        headers[SteppedHeaders::Clock] = fmt::to_string(Clock::UtcNow().Ticks());

    ++_underWay;
    OnExit counted([this] { --_underWay; });
    Completion<RpcOutcome> ended;
    Connection().Call(path, headers, body, [ended, ticket = WorkQueue::BeginWork()](RpcOutcome outcome) mutable {
        ticket.Finish(
            [ended = std::move(ended), outcome = std::move(outcome)]() mutable { ended.Complete(std::move(outcome)); });
    });
    RpcOutcome outcome = co_await ended.Get();
    counted.Now();

    if (const auto holdBack = outcome.Reply.Headers.extract(SteppedHeaders::HoldBack); holdBack && Clock::IsStepped())
        co_await Delay(ParseFloat(holdBack.mapped()).value_or(0), TimeBase::Real);
    if (outcome.Status != RpcStatus::Ok)
        throw RpcError(outcome.Status, std::move(outcome.Detail));
    co_return std::move(outcome.Reply);
}

std::shared_ptr<RpcStream> RpcChannel::OpenStream(const std::string& path)
{
    const auto stream = std::make_shared<RpcStream>();
    const std::weak_ptr<RpcStream> listener = stream;

    auto onMessage = [listener](Bytes message) {
        WorkQueue::Post([listener, message = std::move(message)] {
            if (const auto stream = listener.lock())
                stream->OnMessage.Invoke(message);
        });
    };
    auto onEnd = [listener, channel = weak_from_this()](RpcOutcome outcome) {
        WorkQueue::Post([listener, channel, end = RpcError(outcome.Status, std::move(outcome.Detail))] {
            if (const auto self = channel.lock())
                --self->_underWay;
            if (const auto stream = listener.lock()) {
                stream->_wire = nullptr;
                stream->OnEnd.Invoke(end);
            }
        });
    };
    stream->_wire = Connection().Open(path, std::move(onMessage), std::move(onEnd));
    ++_underWay;
    return stream;
}

Task<> RpcChannel::CloseAsync()
{
    if (const auto connection = std::exchange(_connection, nullptr))
        connection->CancelAll();
    if (_underWay > 0)
        co_await Until(Owner::Program(), [this] { return _underWay == 0; });
}

RpcConnection& RpcChannel::Connection() const
{
    if (!_connection)
        throw RpcError(RpcStatus::Cancelled, "The channel is closed");
    return *_connection;
}

} // namespace Engine
