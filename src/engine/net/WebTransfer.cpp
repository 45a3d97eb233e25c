#include "engine/net/WebTransfer.h"

#include "core/Files.h"
#include "core/SteppedHeaders.h"
#include "core/Strings.h"
#include "engine/app/WorkQueue.h"
#include "engine/net/TrustedRoots.h"

#include <atomic>
#include <curl/curl.h>
#include <mutex>
#include <thread>

namespace Engine {

namespace {

constexpr long SilentSeconds = 30;
constexpr int FirstErrorStatus = 400;

class CurlTransfer final : public WebTransfer {
public:
    explicit CurlTransfer(const WebRequest& request) : _file(request.File)
    {
        Set(CURLOPT_URL, request.Url.c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https,file");
        Set(CURLOPT_FOLLOWLOCATION, 1L);
        Set(CURLOPT_MAXREDIRS, 10L);
        Set(CURLOPT_REDIR_PROTOCOLS_STR, request.Url.starts_with("http:") ? "http,https" : "https");
        if (request.Url.contains("://127.0.0.1:") || request.Url.contains("://localhost:"))
            Set(CURLOPT_NOPROXY, "127.0.0.1,localhost");
        // Our own root certificates replace only the system's file of root certificates. The system's folder of
        // certificates remains in use.
        if (const auto roots = TrustedRootsFile(); exists(roots))
            Set(CURLOPT_CAINFO, roots.c_str());

        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_TIMEOUT_MS, static_cast<long>(std::ceil(request.TimeLimit * 1000)));
        Set(CURLOPT_CONNECTTIMEOUT, SilentSeconds);
        // A connection that has been idle for more than 30 seconds is not used again. Servers close idle connections
        // after a minute or so, and then the next request would fail.
        Set(CURLOPT_MAXAGE_CONN, 30L);
        Set(CURLOPT_LOW_SPEED_LIMIT, 1L);
        Set(CURLOPT_LOW_SPEED_TIME, SilentSeconds);

        for (const auto& [key, value] : request.Headers)
            AddHeader(key, value);
        Set(CURLOPT_HTTPHEADER, _headers.get());
        if (request.Body) {
            const std::string body(request.Body->begin(), request.Body->end());
            Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(body.size()));
            Set(CURLOPT_COPYPOSTFIELDS, body.c_str());
        }

        Set(CURLOPT_WRITEFUNCTION, &Receive);
        Set(CURLOPT_WRITEDATA, this);
    }

    float Progress() const override { return _ended && _response.Succeeded() ? 1 : _progress.load(); }
    bool HasEnded() const override { return _ended; }
    void Abort() override;
    double HoldBackSeconds() const override { return _holdBackSeconds; }
    WebResponse TakeResponse() override { return std::move(_response); }

    // The functions above are called on the main thread. Once the transfer has been started, those below are called on
    // curl's thread.

    CURL* Handle() const { return _handle.get(); }
    bool IsAborted() const { return _aborted; }

    static void Finish(std::shared_ptr<CurlTransfer> transfer, CURLcode result)
    {
        transfer->Conclude(result);
        const WorkTicket ticket = transfer->_ticket;
        ticket.Finish([transfer = std::move(transfer)] { transfer->_ended = true; });
    }

private:
    void Set(CURLoption option, auto value) { curl_easy_setopt(Handle(), option, value); }

    void AddHeader(const std::string& key, const std::string& value)
    {
        const std::string line = key + ": " + value;
        if (line.find_first_of("\r\n") != std::string::npos)
            throw std::invalid_argument(fmt::format("The header {} holds a line break", key));
        _headers.reset(curl_slist_append(_headers.release(), line.c_str()));
    }

    int Status() const
    {
        long status = 0;
        curl_easy_getinfo(Handle(), CURLINFO_RESPONSE_CODE, &status);
        return status == 0 ? 200 : static_cast<int>(status); // file:// addresses have no status
    }

    bool GoesToFile() const { return !_file.empty() && Status() < FirstErrorStatus; }

    FileWriter& Output() { return _output ? *_output : _output.emplace(_file); }

    static std::size_t Receive(const std::uint8_t* data, std::size_t, std::size_t size, CurlTransfer* self)
    {
        try {
            if (self->GoesToFile())
                self->Output().Write({data, size});
            else
                self->_response.Body.insert(self->_response.Body.end(), data, data + size);
        } catch (const std::exception& error) {
            self->_response = {.Error = error.what(), .IsFileError = self->GoesToFile()};
            return CURL_WRITEFUNC_ERROR;
        }

        curl_off_t total = 0;
        curl_easy_getinfo(self->Handle(), CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &total);
        self->_received += size;
        if (total > 0 && self->Status() < FirstErrorStatus)
            self->_progress = std::min(1.0f, static_cast<float>(self->_received) / total);
        return size;
    }

    void Conclude(CURLcode result)
    {
        try {
            if (result != CURLE_OK)
                _response = {.Error = _response.Error.empty() ? curl_easy_strerror(result) : _response.Error,
                             .IsFileError = _response.IsFileError};
            else if (_response.Status = Status(); _response.Status >= FirstErrorStatus)
                _response.Error = fmt::format("HTTP status {}", _response.Status);
            else if (GoesToFile() && !_aborted)
                Output().Commit();
        } catch (const std::exception& error) {
            _response = {.Error = error.what(), .IsFileError = true};
        }
        _output.reset();

        curl_header* header = nullptr;
        while ((header = curl_easy_nextheader(Handle(), CURLH_HEADER, -1, header)))
            _response.Headers[ToLower(header->name)] = header->value;
        if (curl_easy_header(Handle(), SteppedHeaders::HoldBack, 0, CURLH_HEADER, -1, &header) == CURLHE_OK)
            _holdBackSeconds = std::atof(header->value);
    }

    std::unique_ptr<curl_slist, void (*)(curl_slist*)> _headers{nullptr, curl_slist_free_all};
    std::unique_ptr<CURL, void (*)(CURL*)> _handle{curl_easy_init(), curl_easy_cleanup};
    std::filesystem::path _file;
    std::optional<FileWriter> _output;
    WorkTicket _ticket = WorkQueue::BeginWork();
    WebResponse _response;
    std::size_t _received = 0;
    double _holdBackSeconds = 0;
    std::atomic<float> _progress = 0;
    std::atomic<bool> _aborted = false;
    bool _ended = false;
};

// The thread that runs all transfers. It keeps their connections open for later transfers.
class CurlThread {
public:
    static CurlThread& Instance()
    {
        static CurlThread instance;
        return instance;
    }

    void Add(std::shared_ptr<CurlTransfer> transfer)
    {
        const std::lock_guard lock(_mutex);
        _added.push_back(std::move(transfer));
        Wake();
    }

    void Wake() { curl_multi_wakeup(_multi); }

private:
    CurlThread() : _thread([this](std::stop_token stop) { Run(stop); }) {}

    ~CurlThread()
    {
        _thread.request_stop();
        Wake();
        _thread.join();
        for (const auto& [handle, transfer] : _running)
            curl_multi_remove_handle(_multi, handle);
        curl_multi_cleanup(_multi);
    }

    void Run(std::stop_token stop)
    {
        while (!stop.stop_requested()) {
            TakeAdded();
            int count = 0;
            curl_multi_perform(_multi, &count);
            while (const CURLMsg* message = curl_multi_info_read(_multi, &count))
                Finish(message->easy_handle, message->data.result);
            for (const auto& [handle, transfer] : auto(_running))
                if (transfer->IsAborted())
                    Finish(handle, CURLE_ABORTED_BY_CALLBACK);
            curl_multi_poll(_multi, nullptr, 0, 1000, nullptr);
        }
    }

    void TakeAdded()
    {
        const std::lock_guard lock(_mutex);
        for (auto& transfer : std::exchange(_added, {})) {
            curl_multi_add_handle(_multi, transfer->Handle());
            _running.emplace(transfer->Handle(), transfer);
        }
    }

    void Finish(CURL* handle, CURLcode result)
    {
        curl_multi_remove_handle(_multi, handle);
        CurlTransfer::Finish(std::move(_running.extract(handle).mapped()), result);
    }

    // Allows only a few connections to each server. Further transfers wait inside curl, so that a screen full of
    // pictures does not open a connection for each of them.
    static CURLM* NewMulti()
    {
        constexpr long MostConnectionsToAHost = 8;
        CURLM* multi = curl_multi_init();
        curl_multi_setopt(multi, CURLMOPT_MAX_HOST_CONNECTIONS, MostConnectionsToAHost);
        return multi;
    }

    CURLM* _multi = NewMulti();
    std::mutex _mutex;
    std::vector<std::shared_ptr<CurlTransfer>> _added;
    std::map<CURL*, std::shared_ptr<CurlTransfer>> _running;
    std::jthread _thread;
};

void CurlTransfer::Abort()
{
    _aborted = true;
    if (!_ended)
        CurlThread::Instance().Wake();
}

} // namespace

std::shared_ptr<WebTransfer> WebTransfer::Start(const WebRequest& request)
{
    auto transfer = std::make_shared<CurlTransfer>(request);
    CurlThread::Instance().Add(transfer);
    return transfer;
}

} // namespace Engine
