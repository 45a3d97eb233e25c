#include "features/stamps/StampFavoriteModel.h"

#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"

#include <ranges>

StampFavoriteModel::StampFavoriteModel()
{
    std::vector<int> ids = Player::Data->FavoriteStamps;
    const int slotCount = CommonValueTypeExtensions::GetValue(CommonValueType::FavoriteStampMaxCount);
    ids.resize(std::max<std::size_t>(ids.size(), slotCount));
    for (const int id : ids) {
        const StampMaster* stamp = StampMaster::GetOrDefault(id);
        _favoriteStamps.push_back(stamp ? stamp : NewEmptyEntry());
    }
    // Stores the ids only now, after empty slots have been added above. Otherwise HasChangeFavoriteStamp() would take
    // these empty slots for a change by the player.
    _storedIds = FavoriteIds();
}

std::vector<StampSelectModel::Stamps> StampFavoriteModel::Pages() const
{
    std::vector<StampSelectModel::Stamps> pages = Category.GetStampsChunked();
    for (const StampMaster*& stamp : pages | std::views::join) {
        const auto slot = std::ranges::find(_favoriteStamps, stamp->Id, &StampMaster::Id);
        if (slot != _favoriteStamps.end())
            stamp = *slot;
    }
    return pages;
}

std::vector<int> StampFavoriteModel::FavoriteIds() const
{
    std::vector<int> ids;
    for (const StampMaster* entry : _favoriteStamps)
        ids.push_back(entry->Id);
    return ids;
}

bool StampFavoriteModel::CanReset() const
{
    return !_selectedStamp.Get() && std::ranges::any_of(_favoriteStamps, [](auto* entry) { return entry->Id > 0; });
}

void StampFavoriteModel::Tap(const StampMaster* tapped)
{
    const StampMaster* current = _selectedStamp.Get();
    if (tapped == current)
        return _selectedStamp.Set(nullptr);

    const auto currentSlot = SlotOf(current);
    const auto tappedSlot = SlotOf(tapped);
    if (!current || (current->Id == 0 && tapped->Id == 0) || (!currentSlot && !tappedSlot))
        return _selectedStamp.Set(tapped);

    Replace(currentSlot, tapped);
    Replace(tappedSlot, current);
    _selectedStamp.Set(nullptr);
}

void StampFavoriteModel::DeselectPageStamp()
{
    if (!HasFavoriteSelected())
        _selectedStamp.Set(nullptr);
}

void StampFavoriteModel::RemoveFavoriteStamp()
{
    Replace(SlotOf(_selectedStamp.Get()), NewEmptyEntry());
    _selectedStamp.Set(nullptr);
}

void StampFavoriteModel::Reset()
{
    for (int slot = 0; slot < std::ssize(_favoriteStamps); ++slot)
        Replace(slot, NewEmptyEntry());
}

std::optional<int> StampFavoriteModel::SlotOf(const StampMaster* entry) const
{
    const auto found = std::ranges::find(_favoriteStamps, entry);
    if (found == _favoriteStamps.end())
        return std::nullopt;
    return static_cast<int>(found - _favoriteStamps.begin());
}

void StampFavoriteModel::Replace(std::optional<int> slot, const StampMaster* entry)
{
    if (!slot)
        return;
    _favoriteStamps[*slot] = entry;
    _onReplace.Emit(*slot);
}
