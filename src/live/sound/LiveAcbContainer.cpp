#include "live/sound/LiveAcbContainer.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Log.h"
#include "engine/audio/CueSheets.h"
#include "master/live/LiveSEMaster.h"
#include "shared/Player.h"

namespace {

// Returns the hit sounds that the player has chosen. Sounds that are no longer available are replaced by default
// sounds. Player::Data->LiveSEs itself is not changed, because the list of presets checks it later, and tells the
// player about the change.
OrderedMap<LiveSECategory, int> ChosenHitSounds()
{
    auto sounds = Player::Data->LiveSEs;
    Player::ValidateAvailableLivSEs(sounds);
    return sounds;
}

} // namespace

Task<> LiveAcbContainer::DownloadAsync()
{
    std::vector<Task<bool>> downloads;
    for (const auto& [category, id] : ChosenHitSounds())
        downloads.push_back(RevisionManager::Instance()->DownloadAsync(
            CueSheets::RelativePathOf(LiveSEMaster::GetAcbPath(id)), {.MostAttempts = FewAttempts}));
    co_await WhenAll(std::move(downloads));
}

LiveAcbContainer::LiveAcbContainer(std::string_view nonePath)
{
    for (const auto& [category, id] : ChosenHitSounds())
        Open(category, LiveSEMaster::GetAcbPath(id));
    if (!nonePath.empty())
        Open(LiveSECategory::None, std::string(nonePath));
}

std::shared_ptr<const CueSheet> LiveAcbContainer::Item(LiveSECategory category) const
{
    const auto found = _acbs.find(category);
    return found == _acbs.end() ? nullptr : found->second;
}

void LiveAcbContainer::Open(LiveSECategory category, std::string name)
{
    std::shared_ptr<const CueSheet> sheet;
    RunGuarded([&] { sheet = CueSheets::Open(name); });
    if (!sheet)
        return;
    // Decodes all sounds now, while the live is loading. Decoding one when it is first played would halt the song.
    sheet->PrepareAllAsync().Forget();
    _acbs[category] = std::move(sheet);
}
