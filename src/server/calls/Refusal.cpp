#include "server/calls/Refusal.h"

#include "core/Log.h"
#include "server/store/StoreError.h"

namespace Server {

using Shared::Services::ApiStatusCode;

namespace {

// Returns what the player can do about the problem; null if there is nothing. The server usually runs on the player's
// own machine. But the texts always speak of the server, so that players on somebody else's server do not look for the
// problem on their own machine.
const char* AdviceFor(StoreError::Causes cause)
{
    switch (cause) {
    case StoreError::Causes::DiskFull:
        return "伺服器的磁碟空間不足，無法儲存進度。\n請清出一些空間，再試一次。";
    case StoreError::Causes::CannotWrite:
        return "伺服器無法寫入磁碟，進度沒有儲存。\n請確認剩餘空間和資料夾的權限，\n以及存檔是否正由其他程式使用。";
    case StoreError::Causes::Damaged:
        return "伺服器的存檔 game.sqlite 已損壞。\n請結束遊戲和伺服器，換回備份。";
    case StoreError::Causes::Statement:
        break;
    }
    return nullptr;
}

} // namespace

Refusal::Refusal(ApiStatusCode code, std::string detail, std::source_location place)
    : std::runtime_error(fmt::format("Refused with {} in {}:{}{}{}", EnumName(code),
                                     std::filesystem::path(place.file_name()).filename().string(), place.line(),
                                     detail.empty() ? "" : ": ", detail)),
      Code(code),
      Detail(std::move(detail))
{
}

void Require(bool condition, ApiStatusCode code, std::string_view detail, std::source_location place)
{
    if (!condition)
        throw Refusal(code, std::string(detail), place);
}

Refusal CurrentRefusal(std::string_view method, std::optional<std::int64_t> userId)
{
    const std::string asked = userId ? fmt::format("{} by user {}", method, *userId) : std::string(method);
    try {
        throw;
    } catch (const Refusal& refusal) {
        const auto* nested = dynamic_cast<const std::nested_exception*>(&refusal);
        LOG_WARNING("{}: {}{}", asked, refusal.what(), nested ? ". " + MessageOf(nested->nested_ptr()) : "");
        return refusal;
    } catch (const StoreError& error) {
        LOG_ERROR("{} failed: {}", asked, error.what());
        const char* advice = AdviceFor(error.Cause);
        return advice ? Refusal(ApiStatusCode::TemporaryUnavailable, advice) : Refusal(InternalError);
    } catch (...) {
        LOG_ERROR("{} failed", asked);
        Log::Report();
        return Refusal(InternalError);
    }
}

bool IsStorageFailure()
{
    try {
        throw;
    } catch (const StoreError& error) {
        return error.Cause == StoreError::Causes::DiskFull || error.Cause == StoreError::Causes::CannotWrite;
    } catch (...) {
        return false;
    }
}

void RefuseUnknownMethod(std::string_view method)
{
    const std::string detail = fmt::format("{} has no handler", method);
    LOG_ERROR("{}", detail);
    throw Refusal(UnknownMethod, detail);
}

} // namespace Server
