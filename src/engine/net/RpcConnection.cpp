#include "engine/net/RpcConnection.h"

#include "core/RpcBuffers.h"

#include <atomic>
#include <grpcpp/generic/generic_stub.h>
#include <grpcpp/grpcpp.h>
#include <mutex>
#include <thread>

namespace Engine {

namespace {

constexpr int LargestReply = 64 << 20;

// A function that is called on the thread of Transport when an operation of gRPC has ended.
using Continuation = std::move_only_function<void(bool succeeded)>;

void* Then(Continuation continuation)
{
    return new Continuation(std::move(continuation));
}

// The thread that serves all connections. It is never stopped, because shutting gRPC down would mean waiting for every
// call. Once the program has begun to end, the thread no longer calls any continuation.
class Transport {
public:
    static grpc::CompletionQueue& Queue()
    {
        static Transport transport;
        return transport._shared->queue;
    }

private:
    struct Shared {
        grpc::CompletionQueue queue;
        std::mutex mutex;
        bool programEnded = false;
    };

    Transport()
    {
        std::thread([shared = _shared] {
            void* tag = nullptr;
            for (bool succeeded = false; shared->queue.Next(&tag, &succeeded);) {
                const std::lock_guard lock(shared->mutex);
                if (!shared->programEnded)
                    (*std::unique_ptr<Continuation>(static_cast<Continuation*>(tag)))(succeeded);
            }
        }).detach();
    }

    ~Transport()
    {
        const std::lock_guard lock(_shared->mutex);
        _shared->programEnded = true;
    }

    std::shared_ptr<Shared> _shared = std::make_shared<Shared>();
};

// Whether the connection was lost during the call. The system reports a reset connection only once, to the next read or
// write. After that, a write fails with "Broken pipe" and a read with "Socket closed". Because two threads use the
// socket, the call may see one of these errors instead of the reset.
bool IsLostUnderCall(std::string_view detail)
{
    return detail.contains(RpcError::ConnectionReset) || detail.contains("Broken pipe")
           || detail.contains("Socket closed");
}

// The state that unary and duplex calls have in common.
struct Exchange {
    grpc::ClientContext context;
    grpc::ByteBuffer received;
    grpc::Status status;
    RpcConnection::EndHandler onEnd;
    std::shared_ptr<std::atomic<bool>> channelIsLost;

    void TellEnd(Bytes body = {})
    {
        RpcOutcome outcome{static_cast<RpcStatus>(status.error_code()), status.error_message(), {std::move(body)}};
        if (outcome.Status == RpcStatus::Unavailable) {
            *channelIsLost = true;
            if (IsLostUnderCall(outcome.Detail))
                outcome.Detail = RpcError::ConnectionReset;
        }
        for (const auto& [key, value] : context.GetServerInitialMetadata())
            outcome.Reply.Headers.emplace(std::string(key.begin(), key.end()), std::string(value.begin(), value.end()));
        std::exchange(onEnd, nullptr)(std::move(outcome));
    }
};

class GrpcWire final : public RpcWire, public Exchange, public std::enable_shared_from_this<GrpcWire> {
public:
    void Start(grpc::GenericStub stub, const std::string& path, std::function<void(Bytes)> onMessage)
    {
        _onMessage = std::move(onMessage);
        _stream = stub.PrepareCall(&context, path, &Transport::Queue());
        _stream->StartCall(Then([self = shared_from_this()](bool started) {
            self->Sent(started);
            self->_stream->ReadInitialMetadata(Then([self](bool) { self->ReadNext(); }));
        }));
    }

    void Write(Bytes message) override
    {
        const std::lock_guard lock(_mutex);
        if (!_closing)
            _queued.push_back(std::move(message));
        SendNext();
    }

    void Close() override
    {
        const std::lock_guard lock(_mutex);
        _closing = true;
        SendNext();
    }

private:
    void ReadNext()
    {
        _stream->Read(&received, Then([self = shared_from_this()](bool arrived) {
            if (!arrived)
                return self->Finish();
            self->_onMessage(FromBuffer(self->received));
            self->ReadNext();
        }));
    }

    void Finish()
    {
        const std::lock_guard lock(_mutex);
        _closing = _closed = true;
        _stream->Finish(&status, Then([self = shared_from_this()](bool) { self->TellEnd(); }));
    }

    void Sent(bool succeeded)
    {
        const std::lock_guard lock(_mutex);
        _sending = false;
        if (!succeeded)
            _closing = _closed = true;
        SendNext();
    }

    void SendNext()
    {
        if (_sending || _closed || (_queued.empty() && !_closing))
            return;
        _sending = true;
        void* sent = Then([self = shared_from_this()](bool succeeded) { self->Sent(succeeded); });
        if (_queued.empty()) {
            _closed = true;
            _stream->WritesDone(sent);
        } else {
            _stream->Write(ToBuffer(_queued.front()), sent);
            _queued.pop_front();
        }
    }

    std::unique_ptr<grpc::GenericClientAsyncReaderWriter> _stream;
    std::function<void(Bytes)> _onMessage;
    std::mutex _mutex;
    std::deque<Bytes> _queued;
    bool _sending = true; // starting the call counts as the first write
    bool _closing = false;
    bool _closed = false;
};

class GrpcConnection final : public RpcConnection {
public:
    GrpcConnection(std::string target, std::string roots, std::span<const RpcOption> options)
        : _target(std::move(target)), _credentials(grpc::SslCredentials({.pem_root_certs = std::move(roots)}))
    {
        for (const auto& [name, value] : options)
            _arguments.SetInt(name, value);
        _arguments.SetMaxReceiveMessageSize(LargestReply);
        // The channel gets a socket of its own, which is closed together with the channel. gRPC must not repeat calls
        // by itself: the code that makes a call decides whether to repeat it.
        _arguments.SetInt(GRPC_ARG_USE_LOCAL_SUBCHANNEL_POOL, 1);
        _arguments.SetInt(GRPC_ARG_ENABLE_RETRIES, 0);
        if (_target.starts_with("127.0.0.1:") || _target.starts_with("localhost:"))
            _arguments.SetInt(GRPC_ARG_ENABLE_HTTP_PROXY, 0);
    }

    void Call(const std::string& path, const Headers& headers, const Bytes& body, EndHandler onEnd) override
    {
        const auto call = std::make_shared<Exchange>();
        auto reader = Prepare(call, headers, std::move(onEnd))
                          .PrepareUnaryCall(&call->context, path, ToBuffer(body), &Transport::Queue());
        reader->StartCall();
        // The reader need not be kept alive: gRPC stores it in the memory of the call.
        reader->Finish(&call->received, &call->status,
                       Then([call](bool) { call->TellEnd(FromBuffer(call->received)); }));
    }

    std::shared_ptr<RpcWire> Open(const std::string& path, std::function<void(Bytes)> onMessage,
                                  EndHandler onEnd) override
    {
        const auto wire = std::make_shared<GrpcWire>();
        wire->Start(Prepare(wire, {}, std::move(onEnd)), path, std::move(onMessage));
        return wire;
    }

    void CancelAll() override
    {
        _channel = nullptr;
        for (const auto& known : _exchanges)
            if (const auto exchange = known.lock())
                exchange->context.TryCancel();
    }

private:
    grpc::GenericStub Prepare(const std::shared_ptr<Exchange>& exchange, const Headers& headers, EndHandler onEnd)
    {
        std::erase_if(_exchanges, [](const auto& known) { return known.expired(); });
        _exchanges.push_back(exchange);
        exchange->onEnd = std::move(onEnd);
        for (const auto& [key, value] : headers)
            exchange->context.AddMetadata(key, value);

        // After a failure, a gRPC channel may use the dead socket once more, or refuse all calls for up to two minutes.
        // A new channel tries to connect at once, so it replaces the failed one.
        if (!_channel || *_channelIsLost) {
            _channel = grpc::CreateCustomChannel(_target, _credentials, _arguments);
            _channelIsLost = std::make_shared<std::atomic<bool>>();
        }
        exchange->channelIsLost = _channelIsLost;
        return grpc::GenericStub(_channel);
    }

    std::string _target;
    std::shared_ptr<grpc::ChannelCredentials> _credentials;
    grpc::ChannelArguments _arguments;
    std::shared_ptr<grpc::Channel> _channel;
    std::shared_ptr<std::atomic<bool>> _channelIsLost;
    std::vector<std::weak_ptr<Exchange>> _exchanges;
};

} // namespace

std::shared_ptr<RpcConnection> RpcConnection::Make(std::string target, std::string roots,
                                                   std::span<const RpcOption> options)
{
    return std::make_shared<GrpcConnection>(std::move(target), std::move(roots), options);
}

} // namespace Engine
