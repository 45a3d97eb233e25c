#pragma once

#include "assets/downloads/RequestException.h"
#include "assets/requests/RequestRecords.h"
#include "core/Serializer.h"
#include "engine/streams/Stream.h"

namespace Orvel::Network {

using ErrorHandler = std::function<void(const RequestException&)>;

// A failure that a handler has dealt with already.
class CompletedException : public std::runtime_error {
public:
    explicit CompletedException(std::exception_ptr inner);

private:
    std::exception_ptr _inner;
};

// The base of requests to a server that is reached by enciphered and signed web POSTs. The game's own servers are
// not: they are called through ApiClient.
struct Request {
    CommonRequest Common;

    // A RequestException with that code goes to the handler, and its call fails with CompletedException instead.
    static void AddErrorHandler(std::uint32_t code, ErrorHandler handler);
    static Stream<bool> IsConnecting();

    static const RecordTable<Request>& Describe();

protected:
    // Sends this request as it is now. The reply sets the framework's clock and the resource revision.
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
