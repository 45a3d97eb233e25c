#include "server/transport/FileListener.h"

#include "core/Files.h"
#include "core/SteppedHeaders.h"
#include "server/system/Faults.h"
#include "server/transport/WebConnections.h"

#include <httplib.h>

namespace Server {

namespace {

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

void SendResource(const FileSite& site, Faults& faults, const std::string& path, const httplib::Request& request,
                  httplib::Response& response)
{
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
    return ServeWebRequests(certificates, port, [site = std::move(site), &faults](const auto& request, auto& response) {
        const std::string prefix = fmt::format("{}/", FileSite::ResourcesPath);
        if (request.path.starts_with(prefix))
            SendResource(site, faults, request.path.substr(prefix.size()), request, response);
        else
            SendPage(site, request, response);
    });
}

} // namespace Server
