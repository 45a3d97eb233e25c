#pragma once

#include <memory>
#include <stdexcept>
#include <string>

namespace Engine {

// The status codes of gRPC that our code uses. The server can also answer with other numbers, which are error codes of
// the application.
enum class RpcStatus : int { Ok = 0, Cancelled = 1, Unknown = 2, Unimplemented = 12, Internal = 13, Unavailable = 14 };

// A call that the server refused, or that did not get through.
class RpcError : public std::runtime_error {
public:
    // The detail of an Unavailable error when the connection was lost during the call.
    static constexpr std::string_view ConnectionReset = "Connection reset by peer";

    RpcError(RpcStatus status, std::string detail);

    RpcStatus Status() const { return _status; }
    const std::string& Detail() const { return _detail; }

    // Whether the player has already read about this error. Code that shows the error calls MarkTold(). All copies of
    // the error share the mark, so that nobody is told twice.
    bool WasTold() const { return *_wasTold; }
    void MarkTold() const { *_wasTold = true; }

    // Is() tells whether the status is this error code of the application, as in error.Is(ApiStatusCode::LimitExceed).
    // As() returns the status as such a code.
    template <class Code> bool Is(Code code) const { return static_cast<int>(code) == static_cast<int>(_status); }
    template <class Code> Code As() const { return static_cast<Code>(_status); }

private:
    RpcStatus _status;
    std::string _detail;
    std::shared_ptr<bool> _wasTold = std::make_shared<bool>(false);
};

} // namespace Engine
