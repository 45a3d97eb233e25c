#include "master/music/MusicMaster.h"

#include "assets/sound/SoundPlayer.h"
#include "framework/input/InputBlockController.h"
#include "net/ApiClient.h"
#include "shared/api/IMusicService.h"

using Shared::Services::IMusicService;
using Shared::Services::MusicEncryptInfo;

struct MusicMaster::EncryptInfoRequest {
    Task<MusicEncryptInfo> Reply;
};

static Task<std::uint64_t> KeyFromAsync(Task<MusicEncryptInfo> reply, CancelToken token)
{
    const MusicEncryptInfo info = co_await reply;
    if (token.IsCancelled())
        co_await CancelHere();
    co_return info.GetKey();
}

static Task<std::uint64_t> KeepStillUntilAsync(Task<std::uint64_t> key)
{
    const auto block = key.IsRunning() ? InputBlockController::BlockWithUsing() : InputBlockController::DisposeObject();
    co_return co_await key;
}

// This overload blocks input until the key has arrived, because most of its callers, such as the loading of a chart,
// cannot go on without the key.
Task<std::uint64_t> MusicMaster::GetEncryptKeyAsync() const
{
    return KeepStillUntilAsync(GetEncryptKeyAsync({}));
}

Task<std::uint64_t> MusicMaster::GetEncryptKeyAsync(CancelToken cancellationToken) const
{
    std::shared_ptr<EncryptInfoRequest>& request = CachedEncryptInfoRequest;
    if (!request || request->Reply.IsFailed() || request->Reply.IsCancelled())
        request = std::make_shared<EncryptInfoRequest>(ApiClient::Create<IMusicService>().GetMusicInfoAsync(Id));
    return KeyFromAsync(request->Reply, std::move(cancellationToken));
}

static Task<> PlayPreviewWhenKeyedAsync(std::string sheetName, Task<std::uint64_t> key)
{
    constexpr int PreviewCueId = 1;
    const std::uint64_t encryptKey = co_await key;
    SoundPlayer::BGM().Play(std::move(sheetName), PreviewCueId, encryptKey);
}

Task<> MusicMaster::PlayPreviewAsync(CancelToken cancellationToken) const
{
    if (!IsValidTerm())
        return {};
    return PlayPreviewWhenKeyedAsync(MusicFileName(), GetEncryptKeyAsync(std::move(cancellationToken)));
}
