#include "server/transport/WebConnections.h"

#include "core/Log.h"
#include "server/transport/AcceptConnections.h"
#include "server/transport/Certificates.h"

#include <httplib.h>

namespace Server {

namespace {

constexpr std::size_t MostConnections = 128;
constexpr std::size_t MostHeadBytes = 8 << 10;
constexpr timeval SilenceTimeout{.tv_sec = 60};
constexpr std::string_view EndOfHead = "\r\n\r\n";

// Gives httplib the head of one request, which has been received already, and lets it write the response.
class RequestStream final : public httplib::Stream {
public:
    RequestStream(SSL* tls, std::string_view head) : _tls(tls), _unread(head) {}

    bool is_readable() const override { return true; }
    bool is_writable() const override { return true; }
    void get_remote_ip_and_port(std::string&, int&) const override {}
    void get_local_ip_and_port(std::string&, int&) const override {}
    socket_t socket() const override { return SSL_get_fd(_tls); }

    ssize_t read(char* target, size_t size) override
    {
        const std::size_t count = _unread.copy(target, size);
        _unread.remove_prefix(count);
        return static_cast<ssize_t>(count);
    }

    ssize_t write(const char* source, size_t size) override
    {
        std::size_t written = 0;
        return SSL_write_ex(_tls, source, size, &written) ? static_cast<ssize_t>(written) : -1;
    }

private:
    SSL* _tls;
    std::string_view _unread;
};

// Returns the head of the next request and removes it from `received`. If `received` does not contain a whole head yet,
// reads more from the client. Returns nothing if the client is gone or sends too much.
std::optional<std::string> ReadHead(SSL* tls, std::string& received)
{
    while (!received.contains(EndOfHead)) {
        char piece[2048];
        std::size_t count = 0;
        if (received.size() > MostHeadBytes || !SSL_read_ex(tls, piece, sizeof piece, &count))
            return std::nullopt;
        received.append(piece, count);
    }
    std::string head = received.substr(0, received.find(EndOfHead) + EndOfHead.size());
    received.erase(0, head.size());
    return head;
}

class WebServer final : private httplib::Server {
public:
    WebServer(const Certificates& certificates, Handler answer)
        : _context(SSL_CTX_new(TLS_server_method()), SSL_CTX_free)
    {
        if (!_context || SSL_CTX_use_certificate_chain_file(_context.get(), certificates.Certificate.c_str()) != 1
            || SSL_CTX_use_PrivateKey_file(_context.get(), certificates.PrivateKey.c_str(), SSL_FILETYPE_PEM) != 1)
            throw std::runtime_error("The file server cannot read its certificate or key");
        SSL_CTX_set_min_proto_version(_context.get(), TLS1_2_VERSION);

        // While this socket is invalid, httplib takes its server for stopped, and does not send responses that are made
        // piece by piece. This server never listens on the socket, so any valid number will do.
        svr_sock_ = 0;
        set_pre_routing_handler([answer = std::move(answer)](const auto& request, auto& response) {
            answer(request, response);
            return HandlerResponse::Handled;
        });
        set_exception_handler([](const auto&, auto& response, std::exception_ptr error) {
            response.status = 500;
            Log::Report(error);
        });
    }

    void Take(Descriptor connection)
    {
        for (const int option : {SO_RCVTIMEO, SO_SNDTIMEO})
            setsockopt(connection.Number(), SOL_SOCKET, option, &SilenceTimeout, sizeof SilenceTimeout);

        const std::lock_guard lock(_mutex);
        if (_bySilence.size() >= MostConnections) {
            shutdown(_bySilence.front(), SHUT_RDWR);
            _bySilence.pop_front();
        }
        _bySilence.push_back(connection.Number());
        std::thread([this, connection = std::move(connection)] {
            RunGuarded([&] { Converse(connection.Number()); });
            const std::lock_guard ending(_mutex);
            _bySilence.remove(connection.Number());
        }).detach();
    }

private:
    void Converse(int socket)
    {
        const std::unique_ptr<SSL, void (*)(SSL*)> tls(SSL_new(_context.get()), SSL_free);
        if (!tls || SSL_set_fd(tls.get(), socket) != 1 || SSL_accept(tls.get()) != 1)
            return;

        std::string received;
        for (bool isOver = false; !isOver;) {
            const auto head = ReadHead(tls.get(), received);
            if (!head || !(head->starts_with("GET ") || head->starts_with("HEAD ")))
                break;
            NoteRequestOn(socket);
            RequestStream stream(tls.get(), *head);
            if (!Answer(stream, isOver))
                return;
        }
        SSL_shutdown(tls.get());
    }

    // In newer releases of httplib, process_request() also has parameters for the addresses of both ends. These
    // parameters get empty values, because nothing here reads them. `stream` is `auto` to make this function a
    // template. Only a template may contain a call that does not compile with the installed release.
    bool Answer(auto& stream, bool& isOver)
    {
        // When a request asks for several ranges of a file, it gets the whole file. httplib would make a copy of the
        // file for each range, and the game never needs more than one.
        const auto dropManyRanges = [](httplib::Request& request) {
            if (request.ranges.size() > 1)
                request.ranges.clear();
        };
        if constexpr (requires { process_request(stream, false, isOver, dropManyRanges); })
            return process_request(stream, false, isOver, dropManyRanges);
        else
            return process_request(stream, "", 0, "", 0, false, isOver, dropManyRanges);
    }

    void NoteRequestOn(int socket)
    {
        const std::lock_guard lock(_mutex);
        if (_bySilence.remove(socket) > 0)
            _bySilence.push_back(socket);
    }

    std::unique_ptr<SSL_CTX, void (*)(SSL_CTX*)> _context;
    std::mutex _mutex;
    std::list<int> _bySilence; // the open sockets; the first has been silent for longest
};

} // namespace

int ServeWebRequests(const Certificates& certificates, int port,
                     std::function<void(const httplib::Request&, httplib::Response&)> answer)
{
    return AcceptConnections(port, [server = std::make_shared<WebServer>(certificates, std::move(answer))](
                                       Descriptor connection) { server->Take(std::move(connection)); });
}

} // namespace Server
