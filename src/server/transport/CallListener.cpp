#include "server/transport/CallListener.h"

#include "core/Files.h"
#include "core/RpcBuffers.h"
#include "server/calls/RequestLimits.h"
#include "server/system/MainLoop.h"
#include "server/system/SocketPorts.h"
#include "server/transport/AcceptConnections.h"
#include "server/transport/Certificates.h"

#include <charconv>
#include <fcntl.h>
#include <grpcpp/generic/async_generic_service.h>
#include <grpcpp/grpcpp.h>
#include <sys/socket.h>
#include <thread>

namespace Server {

namespace {

// When this many messages are waiting to be sent to a client, the server assumes that the client has stopped reading,
// and cancels the call.
constexpr std::size_t MostQueuedMessages = 10'000;
constexpr int HandshakeMilliseconds = 20'000;

// The tag of a gRPC operation: a function that is called on the main loop once the operation has ended.
using Continuation = std::function<void(bool succeeded)>;

void* Then(Continuation continuation)
{
    return new Continuation(std::move(continuation));
}

int NumberAtEnd(std::string_view text)
{
    int number = -1;
    std::from_chars(text.begin() + (text.find_last_not_of("0123456789") + 1), text.end(), number);
    return number;
}

// Resets the connection between these two ports. gRPC has no function for that, so this function searches the process's
// descriptors for the connection's socket. Calling connect() with AF_UNSPEC resets the connection and leaves the
// descriptor open. gRPC closes the descriptor later.
void ResetSocket(int ownPort, int peerPort)
{
    for (const auto& entry : std::filesystem::directory_iterator("/proc/self/fd")) {
        const int socket = NumberAtEnd(entry.path().native());
        if (OwnPortOf(socket) == ownPort && PeerPortOf(socket) == peerPort) {
            const sockaddr nowhere{.sa_family = AF_UNSPEC};
            connect(socket, &nowhere, sizeof nowhere);
        }
    }
}

struct Listener {
    grpc::AsyncGenericService service;
    std::unique_ptr<grpc::ServerCompletionQueue> queue;
    std::unique_ptr<grpc::Server> server;
    int port = 0;
    std::function<void(std::shared_ptr<IncomingCall>)> onCall;
};

class GrpcCall final : public IncomingCall, public std::enable_shared_from_this<GrpcCall> {
public:
    explicit GrpcCall(Listener& listener) : _listener(listener) {}

    static void AcceptNext(Listener& listener)
    {
        auto call = std::make_shared<GrpcCall>(listener);
        listener.service.RequestCall(&call->_context, &call->_stream, listener.queue.get(), listener.queue.get(),
                                     Then([call](bool arrived) {
                                         AcceptNext(call->_listener);
                                         if (arrived)
                                             call->Begin();
                                     }));
    }

    const CallHead& Head() const override { return _head; }

    void Read(std::function<void(std::optional<Bytes>)> onMessage) override
    {
        _stream.Read(&_received, Then([self = shared_from_this(), onMessage](bool arrived) {
            onMessage(arrived ? std::optional(FromBuffer(self->_received)) : std::nullopt);
        }));
    }

    void Write(const Bytes& message) override
    {
        if (_end)
            return;
        if (_queued.size() >= MostQueuedMessages)
            return _context.TryCancel();
        _queued.push_back(ToBuffer(message));
        SendNext();
    }

    void Finish(CallReply reply) override
    {
        if (_end)
            return;
        _end = std::move(reply);
        SendNext();
    }

    void ResetConnection() override
    {
        ResetSocket(_listener.port, NumberAtEnd(_context.peer()));
        Finish({.Status = grpc::UNAVAILABLE});
    }

private:
    void Begin()
    {
        const std::string& path = _context.method();
        _head.Path = path.substr(path.starts_with('/') ? 1 : 0);
        // The log and the console show paths. With a line break in its path, any client could add false lines there.
        std::ranges::replace_if(_head.Path, [](char letter) { return letter <= ' ' || letter > '~'; }, '?');
        _head.Host = _context.host();
        for (const auto& [key, value] : _context.client_metadata())
            _head.Headers.emplace(std::string(key.begin(), key.end()), std::string(value.begin(), value.end()));
        _listener.onCall(shared_from_this());
    }

    void SendNext()
    {
        if (_sending || (_queued.empty() && !_end))
            return;
        _sending = true;
        if (_queued.empty())
            return SendEnd();
        _stream.Write(_queued.front(), Then([self = shared_from_this()](bool) {
                          self->_queued.pop_front();
                          self->_sending = false;
                          self->SendNext();
                      }));
    }

    void SendEnd()
    {
        for (const auto& [key, value] : _end->Headers)
            _context.AddInitialMetadata(key, value);
        const grpc::Status status(static_cast<grpc::StatusCode>(_end->Status), _end->Detail);
        void* keepAlive = Then([self = shared_from_this()](bool) {});
        if (_end->Body)
            _stream.WriteAndFinish(ToBuffer(*_end->Body), {}, status, keepAlive);
        else
            _stream.Finish(status, keepAlive);
    }

    Listener& _listener;
    grpc::GenericServerContext _context;
    grpc::GenericServerAsyncReaderWriter _stream{&_context};
    CallHead _head;
    grpc::ByteBuffer _received;
    std::deque<grpc::ByteBuffer> _queued;
    std::optional<CallReply> _end;
    bool _sending = false;
};

std::shared_ptr<grpc::ServerCredentials> MakeCredentials(const Certificates& certificates)
{
    grpc::SslServerCredentialsOptions options;
    options.pem_key_cert_pairs.push_back(
        {ReadTextFile(certificates.PrivateKey).value(), ReadTextFile(certificates.Certificate).value()});
    return grpc::SslServerCredentials(options);
}

} // namespace

int ListenForCalls(MainLoop& loop, const Certificates& certificates, int port,
                   std::function<void(std::shared_ptr<IncomingCall>)> onCall)
{
    auto listener = std::make_shared<Listener>();
    listener->onCall = std::move(onCall);

    grpc::ServerBuilder builder;
    // AcceptConnections() accepts the connections and passes them to gRPC. gRPC's own listener would stop for good as
    // soon as it runs out of descriptors once.
    const std::shared_ptr acceptor = builder.experimental().AddExternalConnectionAcceptor(
        grpc::ServerBuilder::experimental_type::ExternalConnectionType::FROM_FD, MakeCredentials(certificates));
    builder.AddChannelArgument(GRPC_ARG_SERVER_HANDSHAKE_TIMEOUT_MS, HandshakeMilliseconds);
    // Twice the size of the largest argument leaves room for what encryption adds. Messages that gRPC has compressed
    // are refused, because they could unpack to any size. The game never sends any.
    builder.SetMaxReceiveMessageSize(2 * RequestLimits::ArgumentBytes);
    for (const auto compression : {GRPC_COMPRESS_DEFLATE, GRPC_COMPRESS_GZIP})
        builder.SetCompressionAlgorithmSupportStatus(compression, false);
    // Clients in a room ping every two seconds, even while they make no call. By default, gRPC would close their
    // connections for that.
    builder.AddChannelArgument(GRPC_ARG_HTTP2_MIN_RECV_PING_INTERVAL_WITHOUT_DATA_MS, 1000);
    builder.AddChannelArgument(GRPC_ARG_HTTP2_MAX_PING_STRIKES, 0);
    // The server pings clients during a call, to notice when one is gone. Otherwise a room could wait for minutes for a
    // player who has lost the connection. Clients have a minute to answer, so that a game that was halted for a moment
    // keeps its place in the room. Clients without an open call are not pinged. While the computer of such a client
    // sleeps, pings would pile up, and they would delay the client's next call.
    builder.AddChannelArgument(GRPC_ARG_KEEPALIVE_PERMIT_WITHOUT_CALLS, 0);
    builder.AddChannelArgument(GRPC_ARG_KEEPALIVE_TIME_MS, 15'000);
    builder.AddChannelArgument(GRPC_ARG_KEEPALIVE_TIMEOUT_MS, 60'000);
    builder.RegisterAsyncGenericService(&listener->service);
    listener->queue = builder.AddCompletionQueue();
    listener->server = builder.BuildAndStart();
    if (!listener->server)
        throw std::runtime_error("Cannot start the server for calls");

    listener->port = AcceptConnections(port, [acceptor](Descriptor connection) {
        fcntl(connection.Number(), F_SETFL, O_NONBLOCK);
        grpc::experimental::ExternalConnectionAcceptor::NewConnectionParameters parameters{.fd = connection.Release()};
        acceptor->HandleNewConnection(&parameters);
    });
    GrpcCall::AcceptNext(*listener);
    // This thread lets gRPC answer pings and handshakes even while the main loop is busy.
    std::thread([listener, &loop] {
        void* tag = nullptr;
        for (bool succeeded = false; listener->queue->Next(&tag, &succeeded);) {
            loop.Post([tag, succeeded] {
                const std::unique_ptr<Continuation> continuation(static_cast<Continuation*>(tag));
                (*continuation)(succeeded);
            });
        }
    }).detach();
    return listener->port;
}

} // namespace Server
