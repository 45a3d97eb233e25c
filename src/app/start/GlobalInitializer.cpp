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

// Has every failed download tried again without asking the player. The pause between two attempts is made elsewhere. If
// no download display is open, a toast says why the game is waiting.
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
    // This loader downloads a file when it is needed. Stories need it, because their scripts include files that are
    // only known once the script has been read.
    const auto files = std::make_shared<DownloadInterceptEncryptedPersistentFileAssetLoader>("");
    Orvel::Addons::Live2D::Live2DAssetLoader::SetLoader(bundles);
    Orvel::ADV::ADVAssetLoader::SetLoader(
        std::make_shared<MultiAssetLoader>(MultiAssetLoader::Loaders{files, bundles}));
}

// Compiles the shaders of the popups' background now. Otherwise the game would stop for a moment at the first popup,
// which may be the pause menu of a live.
Task<> PreparePopupsAsync()
{
    if (!GraphicsDevice::IsStarted())
        co_return;
    const auto frame = Instantiate(Layouts::Load<Orvel::Popup::Popup>("Popup/Popup"));
    // A node that is not shown gets no size from the screen, and without a size the background is not drawn.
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
    // Must run before the title screen reads its tables.
    RunGuarded([] { DownloadStore(Places::Persistent()).DeleteDamaged(); });
    Clock::SetTargetRate(FrameRate);
    CreateAssetLoaders();
    EventTracker::Initialize();
    DeepLinkManager::Initialize();
}
