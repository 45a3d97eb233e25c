#include "net/filters/RevisionFollowUp.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/caches/TextureCache.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/canvas/Canvas.h"
#include "framework/appbase/Popup.h"
#include "framework/input/RoomToAnswer.h"
#include "framework/input/WithInput.h"
#include "master/MasterLoader.h"
#include "net/filters/ConnectingDisplayFilter.h"
#include "shared/Player.h"
#include "ui/NumberExtensions.h"

using Orvel::AssetManagement::MasterLoader;

namespace {

Task<> AnnounceAsync(std::int64_t size)
{
    const RoomToAnswer room;
    const std::string message = Format(CommonTextType::DownloadAdditionalData, NumberExtensions::ToMB(size));
    co_await WithInputAsync([&message] { return Popup().ShowOkPopupAsync(message, "確定"); });
}

void ForgetTables()
{
    if (Player::Data) {
        for (const auto& [id, card] : Player::Data->Inventory.Cards)
            card->ClearMasterCache();
        for (const auto& [id, item] : Player::Data->Inventory.ClubItems)
            item->ClearMasterCache();
    }
    MasterLoader::ClearCacheAll();
}

void ClearCaches()
{
    ForgetTables();
    SoundPlayer::ReloadPlayerAcb();
    if (const auto bundles = Orvel::AssetManagement::AssetBundleAssetLoader::Instance())
        bundles->ClearCacheAll();
    TextureCache::Instance().ClearAll();
}

} // namespace

void FollowTurns()
{
    if (MasterLoader::HaveTurnsPassed())
        ForgetTables();
}

Task<> FollowRevisionAsync(std::uint32_t revision, LargeDownloads largeDownloads)
{
    const auto revisions = RevisionManager::Instance();
    co_await revisions->UpdateServerRevisionAsync(revision);
    const std::vector<DownloadFile> files = revisions->NeedsUpdateBatchFiles();
    const std::int64_t size = TotalSize(files);
    if (size == 0)
        co_return;

    const bool announced = size >= AnnouncedDownloadSize && largeDownloads == LargeDownloads::Announced;
    if (announced) {
        // The call is over but for this, and its indicator would cover the question and the gauge.
        if (const Ref<Canvas> indicator = Canvas::Named(ConnectingDisplayFilter::CanvasName))
            indicator->SetEnabled(false);
        co_await AnnounceAsync(size);
    }
    // What is left out is asked for again where it is used, and at the next login.
    co_await DownloadModule::DownloadAsync(files, DownloadModule::WorkerCount, announced, {}, Gaps::LeftOut);
    revisions->OnBatchDownloadCompleted();
    ClearCaches();

    // Only now: reloading the sound banks would have cut it off.
    if (announced)
        SoundPlayer::SE().Play(OutgameSE::DownloadFinished);
}
