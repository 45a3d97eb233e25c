#include "server/transport/FileListener.h"

#include "core/Files.h"
#include "core/Log.h"
#include "core/SteppedHeaders.h"
#include "server/system/Faults.h"
#include "server/transport/Certificates.h"

#include <httplib.h>

namespace Server {

namespace {

// A connection keeps its thread while it is open, and a client downloads through eight at once.
constexpr int Threads = 24;
constexpr std::size_t SlowPieces = 20;
constexpr const char* BinaryType = "application/octet-stream";

void SendHalf(httplib::Response& response, std::string content)
{
    const std::size_t length = content.size();
    response.set_content_provider(length, BinaryType,
                                  [content = std::move(content)](std::size_t, std::size_t, httplib::DataSink& sink) {
                                      sink.write(content.data(), content.size() / 2);
                                      return false;
                                  });
}

void SendSlowly(httplib::Response& response, std::string content, double seconds)
{
    const std::size_t length = content.size();
    response.set_content_provider(
        length, BinaryType,
        [content = std::move(content), seconds](std::size_t offset, std::size_t left, httplib::DataSink& sink) {
            const std::size_t piece = std::min(left, content.size() / SlowPieces + 1);
            std::this_thread::sleep_for(std::chrono::duration<double>(seconds * piece / content.size()));
            return sink.write(content.data() + offset, piece);
        });
}

void SendResource(const FileSite& site, Faults& faults, const httplib::Request& request, httplib::Response& response)
{
    const std::string path = request.matches[1];
    const auto fault = faults.TakeForFile(path);
    const auto file = SafePath(site.Resources, path);
    auto content = file && FileExists(*file) ? ReadTextFile(*file) : std::nullopt;
    if (!content || (fault && fault->Kind == FileFault::Missing)) {
        response.status = 404;
        return;
    }

    if (fault && !content->empty()) {
        if (fault->Kind == FileFault::Cut)
            return SendHalf(response, std::move(*content));
        if (!request.has_header(SteppedHeaders::Clock))
            return SendSlowly(response, std::move(*content), fault->Seconds);
        response.set_header(SteppedHeaders::HoldBack, fmt::to_string(fault->Seconds));
    }
    response.body = std::move(*content);
    response.set_header("Content-Type", BinaryType);
}

void SendPage(const FileSite& site, const httplib::Request& request, httplib::Response& response)
{
    if (const auto page = site.MakePage(request.path, {request.params.begin(), request.params.end()}))
        response.set_content(*page, "text/html; charset=utf-8");
    else
        response.status = 404;
}

} // namespace

int ListenForDownloads(const Certificates& certificates, int port, FileSite site, Faults& faults)
{
    auto server =
        std::make_shared<httplib::SSLServer>(certificates.Certificate.c_str(), certificates.PrivateKey.c_str());
    server->new_task_queue = [] { return new httplib::ThreadPool(Threads); };
    server->set_tcp_nodelay(true);
    server->set_keep_alive_max_count(10'000);
    server->set_socket_options([](int socket) {
        // A restarted server may take its port again at once, but two never share one.
        const int yes = 1;
        setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    });
    server->set_exception_handler([](const auto&, auto& response, std::exception_ptr error) {
        response.status = 500;
        Log::Report(error);
    });
    server->Get(fmt::format("{}/(.*)", FileSite::ResourcesPath), [site, &faults](const auto& request, auto& response) {
        SendResource(site, faults, request, response);
    });
    server->Get(".*", [site](const auto& request, auto& response) { SendPage(site, request, response); });

    const int bound = port == 0                                 ? server->bind_to_any_port("127.0.0.1")
                      : server->bind_to_port("127.0.0.1", port) ? port
                                                                : -1;
    if (bound < 0)
        throw std::runtime_error(fmt::format("Cannot listen for downloads on port {}", port));
    std::thread([server] { server->listen_after_bind(); }).detach();
    return bound;
}

} // namespace Server
