#pragma once

#include "assets/downloads/RequestException.h"
#include "assets/requests/RequestRecords.h"
#include "core/Serializer.h"
#include "engine/streams/Stream.h"

namespace Orvel::Network {

using ErrorHandler = std::function<void(const RequestException&)>;

// Thrown in place of a RequestException that an error handler has already dealt with.
class CompletedException : public std::runtime_error {
public:
    explicit CompletedException(std::exception_ptr inner);

private:
    std::exception_ptr _inner;
};

// The base of requests to a server that expects enciphered and signed HTTP POSTs. The game's own servers are called
// through ApiClient instead.
struct Request {
    CommonRequest Common;

    // Sets the handler for this error code, in place of the former one. When a call fails with a RequestException of
    // this code, the handler receives the exception, and the call fails with CompletedException instead.
    static void AddErrorHandler(std::uint32_t code, ErrorHandler handler);
    static Stream<bool> IsConnecting();

    static const RecordTable<Request>& Describe();

protected:
    // Sends a copy of this request, so the original may be changed or destroyed while the call runs. The reply sets the
    // framework's clock and the resource revision.
    template <std::derived_from<Request> TRequest, std::derived_from<Response> TResponse>
    Task<TResponse> ConnectAsync(std::string apiName)
    {
        Common = StampedCommonRequest();
        return ExchangeAsync<TResponse>(std::move(apiName), Serialize(static_cast<const TRequest&>(*this)));
    }

private:
    template <class TResponse> static Task<TResponse> ExchangeAsync(std::string apiName, Bytes body)
    {
        TResponse response = Deserialize<TResponse>(co_await PostAsync(std::move(apiName), std::move(body)));
        co_await ApplyAsync(response.Common);
        co_return response;
    }

    static CommonRequest StampedCommonRequest();
    static Task<Bytes> PostAsync(std::string apiName, Bytes body);
    static Task<> ApplyAsync(CommonResponse common);
};

} // namespace Orvel::Network
