#include "engine/net/RpcError.h"

namespace Engine {

RpcError::RpcError(RpcStatus status, std::string detail)
    : std::runtime_error(fmt::format("Server call failed with status {}: {}", static_cast<int>(status), detail)),
      _status(status),
      _detail(std::move(detail))
{
}

} // namespace Engine
