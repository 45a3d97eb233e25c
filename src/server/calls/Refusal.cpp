#include "server/calls/Refusal.h"

#include "core/Log.h"

namespace Server {

using Shared::Services::ApiStatusCode;

Refusal::Refusal(ApiStatusCode code, std::string detail)
    : std::runtime_error(fmt::format("Refused with {} {}", EnumName(code), detail)),
      Code(code),
      Detail(std::move(detail))
{
}

void Require(bool condition, ApiStatusCode code, std::string_view detail)
{
    if (!condition)
        throw Refusal(code, std::string(detail));
}

Refusal CurrentRefusal(std::string_view method)
{
    try {
        throw;
    } catch (const Refusal& refusal) {
        return refusal;
    } catch (...) {
        LOG_ERROR("{} failed", method);
        Log::Report();
        return Refusal(InternalError);
    }
}

void RefuseAsNotBuilt(std::string_view method)
{
    const std::string detail = fmt::format("{} is not built yet", method);
    LOG_ERROR("{}", detail);
    throw Refusal(NotBuiltYet, detail);
}

} // namespace Server
