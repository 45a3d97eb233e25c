#include "assets/caches/TextureCache.h"

#include "assets/downloads/RequestException.h"
#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "assets/loaders/QZVAssetLoader.h"
#include "core/Log.h"
#include "engine/assets/UnusedAssets.h"
#include "engine/graphics/UploadAhead.h"

namespace {

constexpr float SecondsWithoutAttempt = 5;

} // namespace

TextureCache& TextureCache::Instance()
{
    static const auto instance = std::make_shared<TextureCache>();
    return *instance;
}

void TextureCache::ClearAll()
{
    Cache::ClearAll();
    UnloadUnusedAssets();
    _totalLoadedPixels = 0;
}

Task<std::shared_ptr<Texture>> TextureCache::LoadAsync(std::string name)
{
    const auto picture = co_await Outcome(FetchAndReadAsync(name));
    if (!picture.As<Orvel::Network::RequestException>())
        co_return *picture;
    Log::Report(picture.Error());
    ForgetLaterAsync(name).Forget();
    co_return nullptr;
}

Task<std::shared_ptr<Texture>> TextureCache::FetchAndReadAsync(std::string name)
{
    // The download comes first, and only then the wait for one of the few slots for reading. Otherwise a few stuck
    // downloads would hold up pictures that are already on the device.
    co_await Orvel::AssetManagement::DownloadInterceptEncryptedPersistentFileAssetLoader::FetchAsync(name);

    while (_loadingCount >= ParallelLoadLimit)
        co_await NextFrame();

    ++_loadingCount;
    const OnExit freeSlot([this] { --_loadingCount; });
    std::shared_ptr<Texture> texture = co_await QZVAssetLoader::Default()->LoadAsync<Texture>(name);
    if (!texture)
        co_return nullptr;

    texture->SetWrap(TextureWrap::Clamp);
    _totalLoadedPixels += std::int64_t{texture->Width()} * texture->Height();
    if (_totalLoadedPixels > _pixelBudget)
        ClearAll();
    co_await UploadAheadAsync(texture);
    co_return texture;
}

// Lets a picture be requested again some seconds after its download has failed. Without this pause, a screen that shows
// the same icon ten times would wait for ten failing attempts in turn.
Task<> TextureCache::ForgetLaterAsync(std::string name)
{
    co_await Delay(SecondsWithoutAttempt, TimeBase::Real);
    Forget(name);
}
