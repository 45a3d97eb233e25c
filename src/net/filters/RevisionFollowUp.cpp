#include "net/filters/RevisionFollowUp.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/caches/TextureCache.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/scene/Scenes.h"
#include "framework/adv/ADVTable.h"
#include "framework/appbase/Popup.h"
#include "framework/input/PopupUnblocker.h"
#include "framework/input/WithInput.h"
#include "master/MasterLoader.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "net/ConnectingIndicator.h"
#include "shared/Player.h"
#include "shared/helpers/TableFilter.h"
#include "shared/services/RestrictToTables.h"
#include "ui/NumberExtensions.h"

using Orvel::AssetManagement::MasterLoader;
using Orvel::AssetManagement::MasterTable;

namespace {

Task<> AnnounceAsync(std::int64_t size)
{
    const PopupUnblocker unblocker;
    const std::string message = Format(CommonTextType::DownloadAdditionalData, NumberExtensions::ToMB(size));
    co_await WithInputAsync([&message] { return Popup().ShowOkPopupAsync(message, "確定"); });
}

// Loads the tables that the download is going to replace. If the player gives the download up halfway, the game then
// goes on with the old tables, and not with a mixture of old and new ones.
void ReadBeforeReplaced(const std::vector<DownloadFile>& files)
{
    for (MasterTable* table : MasterTable::All()) {
        const std::string path = MasterLoader::PathOf(table->Name());
        if (RevisionManager::Instance()->DownloadedItems().contains(path)
            && std::ranges::count(files, path, &DownloadFile::Path) > 0)
            RunGuarded([table] { table->Rows(); });
    }
}

void ForgetTables()
{
    MasterLoader::ClearCacheAll();
    if (!Player::Data)
        return;
    // A card or club item that the new tables lack keeps its old row, because an open screen may still show it.
    for (const auto& [id, card] : Player::Data->Inventory.Cards)
        if (CardMaster::GetOrDefault(id))
            card->ClearMasterCache();
    for (const auto& [id, item] : Player::Data->Inventory.ClubItems)
        if (ClubItemMaster::GetOrDefault(id))
            item->ClearMasterCache();
    TableFilter filter;
    RestrictToTables(*Player::Data, filter);
    // RestrictToTables() may have removed one of the player's hit sounds. It is replaced by the default sound, as at
    // login, because every tap must have a sound.
    if (filter.HasChanged())
        Shared::Objects::LiveSE::AddDefaultSEToEmptyLiveSEs(Player::Data->LiveSEs);
}

void ClearCaches()
{
    ForgetTables();
    SoundPlayer::ReloadPlayerAcb();
    if (const auto bundles = Orvel::AssetManagement::AssetBundleAssetLoader::Instance())
        bundles->ClearCacheAll();
    // Makes ADVTable read its tables again. It reads them only once for each revision, and may have done so before the
    // files of the new revision had arrived.
    Orvel::ADV::ADVTable::ClearInitializedFlag();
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
        // Hides the indicator of the call, which is still shown although the server has answered. It would cover the
        // popup and the download's gauge.
        if (const auto indicator = FindFirst<ConnectingIndicator>())
            indicator->SetCalling(false);
        co_await AnnounceAsync(size);
    }
    ReadBeforeReplaced(files);
    // If the server lists a few files that it does not have, the download skips them. It never skips tables, see
    // MissingFiles. Skipped files are requested again when the game uses them, and at the next login.
    co_await DownloadModule::DownloadAsync(files, DownloadModule::WorkerCount, announced, {}, MissingFiles::Skip);
    revisions->OnBatchDownloadCompleted();
    ClearCaches();

    // This sound is played last, because ClearCaches() reloads the sound banks, which would cut it off.
    if (announced)
        SoundPlayer::SE().Play(OutgameSE::DownloadFinished);
}
