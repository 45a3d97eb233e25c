#include "features/stamps/StampSelectModel.h"

#include "master/profile/ProfileMasters.h"
#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"
#include "ui/extensions/EnumerableExtensions.h"

void StampSelectModel::SaveCategory()
{
    _saveData.LastSelectCategory = _selectedCategory.Get();
    _saveData.Save();
}

StampSelectModel::Stamps StampSelectModel::GetStamps(StampTabCategory category) const
{
    if (category == StampTabCategory::Favorites)
        return Player::GetFavoriteStamps();
    if (category == StampTabCategory::History)
        return GetStampHistory();

    Stamps stamps = Player::GetStamps();
    std::erase_if(stamps, [category](auto* stamp) { return stamp->Category != static_cast<StampCategory>(category); });
    return stamps;
}

std::vector<StampSelectModel::Stamps> StampSelectModel::GetStampsChunked() const
{
    return EnumerableExtensions::Chunk(GetStamps(_selectedCategory.Get()),
                                       CommonValueTypeExtensions::GetValue(CommonValueType::FavoriteStampMaxCount));
}

StampSelectModel::Stamps StampSelectModel::GetStampHistory() const
{
    // The history may contain stamps of another account that was used on this device. Those that the player does not
    // own are left out.
    const Stamps owned = Player::GetStamps();
    Stamps stamps;
    for (const int id : _saveData.StampHistory) {
        const auto stamp = std::ranges::find(owned, id, &StampMaster::Id);
        if (stamp != owned.end())
            stamps.push_back(*stamp);
    }
    return stamps;
}

void StampSelectModel::AddHistory(int stampId)
{
    std::vector<int>& history = _saveData.StampHistory;
    std::erase(history, stampId);
    history.insert(history.begin(), stampId);
    history.resize(std::min(history.size(), HistoryLength));
    _saveData.Save();
}
