#include "net/filters/CommonFilter.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Log.h"
#include "core/Serializer.h"
#include "core/Version.h"
#include "framework/input/InputBlockController.h"
#include "net/filters/RevisionFollowUp.h"
#include "shared/Config.h"
#include "shared/Player.h"
#include "shared/api/ISystemService.h"
#include "shared/api/IUserService.h"
#include "shared/helpers/DateTimeHelper.h"

using namespace Shared::Services;

namespace {

constexpr std::size_t RequestTokenLength = 12;

// Whether this is one of the two calls that the title screen makes to load data. When a new revision cannot be
// downloaded, CommonFilter lets these calls fail, so that the title screen does not go on with old tables. This does no
// harm, because they change nothing on the server, and can be repeated.
bool IsOnlyAsking(const MethodInfo& method)
{
    const std::string_view path = method.Path;
    return path == IUserService::GetFullUserInfoAsync.Path || path == ISystemService::PingAsync.Path;
}

} // namespace

CommonFilter::CommonFilter(std::string deviceId)
    : _requestBase{.OS = OS::Android,
                   .AppVersionString = std::string(ApplicationVersion),
                   .DeviceId = std::move(deviceId)},
      _cipher(Orvel::Config::Instance().NetworkCipher())
{
}

Task<> CommonFilter::SendAsync(std::shared_ptr<CallContext> context, Next next)
{
    Prepare(*context);
    co_await next();

    const auto block = InputBlockController::BlockWithUsing();
    const ResponseBase header = ReadHeader(*context);
    DateTimeHelper::SetServerTime(header.NowServerTime);
    FollowTurns();
    if (header.Session)
        _requestBase.Session = header.Session;
    if (Player::Data)
        Player::UpdateStocks(header.ResetStocks);

    if (context->Method.Mark == SkipRevision || !RevisionManager::Instance() || header.Revision == 0)
        co_return;
    _revisionHash = header.Hash;
    const auto followed = co_await Outcome(FollowRevisionAsync(header.Revision));

    // When the download has failed, calls that only ask for data fail too. Any other call may have changed something on
    // the server, and its result is sent only once. So the caller gets the result, and the next call starts the
    // download again.
    //
    // If the cleared missions cannot be shown, the error is only logged, so that the caller still gets the result.
    if (IsOnlyAsking(context->Method))
        followed.Rethrow();
    else if (!followed)
        LOG_WARNING("{} succeeded, but the new revision could not be downloaded: {}", context->Method.Path,
                    MessageOf(followed.Error()));
    RunGuarded([&] { OnCleared(header.ClearedMissions, header.ClearedAchievements); });
}

void CommonFilter::Prepare(CallContext& context) const
{
    context.TransformRequest = [cipher = _cipher](ByteView bytes) { return cipher.Encrypt(bytes); };
    context.TransformReply = [cipher = _cipher](ByteView bytes) { return cipher.Decrypt(bytes); };

    context.RequestHeaders = {{HeaderKeys::Base, std::string(AsText(_cipher.Encrypt(Serialize(_requestBase))))}};
    if (context.Method.Mark == UseRequestToken)
        context.RequestHeaders[HeaderKeys::RequestToken] = ToBase64(SecureRandom(RequestTokenLength));
}

ResponseBase CommonFilter::ReadHeader(const CallContext& context) const
{
    const auto found = context.ReplyHeaders.find(HeaderKeys::Base);
    if (found == context.ReplyHeaders.end())
        throw std::runtime_error(fmt::format("The reply to {} has no header", context.Method.Path));
    return Deserialize<ResponseBase>(_cipher.Decrypt(AsBytes(found->second)));
}
