#include "app/start/GlobalInitializer.h"

#include "app/links/DeepLinkManager.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/bundles/QZVAssetBundleCache.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/FileDownloader.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "assets/loaders/MultiAssetLoader.h"
#include "core/Places.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/WarmUp.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Toast.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/character/Live2DAssetLoader.h"
#include "framework/analytics/EventTracker.h"
#include "framework/appbase/InputGuards.h"
#include "framework/popup/Popup.h"
#include "framework/savedata/SaveDataManager.h"

using namespace Orvel::AssetManagement;

namespace {

constexpr int FrameRate = 60;

// Called when a download has failed. Returns true, so that the download is repeated without asking the player, until
// the caller gives up. The caller pauses between two attempts. If the player does not see a download display, a toast
// explains why the game is waiting.
Task<bool> RetryDownload(Orvel::Network::RequestException error)
{
    if (!FindFirst<DownloadModule>())
        Toast::Get().Show(error.Code() == Orvel::Network::RequestException::CannotStore
                              ? "無法儲存下載的資料：儲存空間不足，或資料夾無法寫入。"
                              : "連線不太順，稍後會自動重試。");
    return DoneTask(true);
}

void CreateAssetLoaders()
{
    const auto bundles = AssetBundleAssetLoader::Create(std::make_shared<QZVAssetBundleCache>());
    // Downloads files when they are needed. Stories need this, because their scripts refer to other files, which are
    // not known in advance.
    const auto files = std::make_shared<DownloadInterceptEncryptedPersistentFileAssetLoader>("");
    Orvel::Addons::Live2D::Live2DAssetLoader::SetLoader(bundles);
    Orvel::ADV::ADVAssetLoader::SetLoader(
        std::make_shared<MultiAssetLoader>(MultiAssetLoader::Loaders{files, bundles}));
}

// Compiles the shaders for the background of popups now. Otherwise the game would freeze for a moment when the first
// popup opens, which may happen during a live.
Task<> PreparePopupsAsync()
{
    if (!GraphicsDevice::IsStarted())
        co_return;
    const auto frame = Instantiate(Layouts::Load<Orvel::Popup::Popup>("Popup/Popup"));
    // The popup is not on the screen, so it has no size yet. Without a size, its background would not be drawn, and no
    // shader would be compiled.
    frame->GetRect()->SetSize({1, 1});
    co_await WarmUpAsync({frame->GetNode()}, WithInactive);
    Destroy(frame);
}

} // namespace

void GlobalInitializer::Initialize()
{
    StartInputGuards();
    Instantiate(Layouts::Load("GlobalObjects"));
    PreparePopupsAsync().Forget();
    Orvel::SaveData::SaveDataManager::SetCipherFromConfig();

    RevisionManager::RetryConfirm = FileDownloader::RetryConfirm = RetryDownload;
    // Damaged downloads must be deleted before the title screen reads its tables.
    RunGuarded([] { DownloadStore(Places::Persistent()).DeleteDamaged(); });
    Clock::SetTargetRate(FrameRate);
    CreateAssetLoaders();
    EventTracker::Initialize();
    DeepLinkManager::Initialize();
}
