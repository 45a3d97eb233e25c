#include "features/music/select/MusicSelectViewModel.h"

#include "framework/appbase/Option.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "ui/extensions/EnumExtensions.h"
#include "ui/sorting/FilterTypes.h"

using Shared::Objects::ClearRank;

MusicSelectViewModel::MusicSelectViewModel(std::shared_ptr<MusicSelectSaveData> saveData, std::vector<ChartItem> items,
                                           bool isMedley)
    : _saveData(std::move(saveData)), _isMedley(isMedley)
{
    const auto keyGetterOf = [this](MusicSortType type) {
        return [this, type](const ChartItem& item) { return KeyOf(*item, type); };
    };
    Initialize(std::move(items), _saveData, SortItem<ChartItem>::CreateItems<MusicSortType>(keyGetterOf),
               CreateFilters());
}

std::vector<ChartItem> MusicSelectViewModel::CurrentFilteredData() const
{
    const bool showsAllDifficulties = SortType() == MusicSortType::Level;
    const ChartDifficulty shown = _saveData->GetDifficulty(_isMedley);
    std::vector<ChartItem> items;
    for (const ChartItem& item : AllData()) {
        const ChartDifficulty difficulty = item->Master->Difficulty;
        // An update may have withdrawn the song while the list is open.
        const MusicMaster* music = MusicMaster::GetOrDefault(item->Master->MusicPrimaryKey);
        if (music && (showsAllDifficulties || difficulty == shown || difficulty == ChartDifficulty::None)
            && (!IsOwnedOnly() || Player::IsOwnedMusic(music))
            && (!Option::Current().IsShowOnlyFairUseMusic || music->CanFairUse))
            items.push_back(item);
    }
    return FilterAndSort(std::move(items));
}

ChartItem MusicSelectViewModel::GetSelectedChartModel() const
{
    const auto remembered = std::ranges::find(AllData(), _saveData->SelectedChartId,
                                              [](const ChartItem& item) { return item->Master->Id; });
    if (remembered == AllData().end())
        return nullptr;
    const ChartItem sibling = FindSibling(AllData(), *remembered, _saveData->GetDifficulty(_isMedley));
    return sibling ? sibling : *remembered;
}

void MusicSelectViewModel::Select(ChartItem chart)
{
    _saveData->SelectedChartId = chart->Master->Id;
    _saveData->SetDifficulty(chart->Master->Difficulty, _isMedley);
    _saveData->Save();
}

bool MusicSelectViewModel::SwitchChartDifficulty(ChartDifficulty difficulty)
{
    // Checks only the filter by clear rank. The other filters look at the song itself, so they let through either all
    // of its charts or none.
    constexpr auto group = std::to_underlying(MusicFilterType::ClearRank);
    const SortFilterSetting setting = CurrentSetting();
    const ChartItem sibling = FindSibling(AllData(), GetSelectedChartModel(), difficulty);
    const auto letsItThrough = [&](int index) { return AllFilterItems()[group][index].IsMatch(sibling); };
    if (!sibling || std::ranges::none_of(setting.FilterValues()[group], letsItThrough))
        return false;
    Select(sibling);
    return true;
}

void MusicSelectViewModel::ToggleDisplayMode()
{
    _saveData->DisplayMode = EnumExtensions::GetNext(_saveData->DisplayMode);
}

void MusicSelectViewModel::SetOwnedOnly(bool isOwnedOnly)
{
    _saveData->IsOwnedOnly = isOwnedOnly;
    UpdateSetting(CurrentSetting());
}

void MusicSelectViewModel::UpdateScoreViewType(ScoreViewType type)
{
    _scoreViewType = type;
    UpdateSetting(CurrentSetting());
}

std::vector<MusicSelectViewModel::FilterGroup> MusicSelectViewModel::CreateFilters()
{
    FilterGroup categories, units, clearRanks, favorites;
    for (const MusicCategory category : EnumValues<MusicCategory>()) {
        if (category != MusicCategory::None) {
            categories.emplace_back(EnumText(category), [category](const ChartItem& item) {
                return item->Master->Music()->Category == category;
            });
        }
    }
    for (const UnitMaster* unit : UnitMaster::GetList()) {
        units.emplace_back(unit->Name,
                           [unit](const ChartItem& item) { return item->Master->Music()->UnitPrimaryKey == unit->Id; });
    }
    for (const ClearRank rank : EnumValues<ClearRank>()) {
        if (rank != ClearRank::AssistFullCombo) {
            clearRanks.emplace_back(EnumText(rank), [rank](const ChartItem& item) {
                return item->ClearInfo->GetRankIgnoreAssist() == rank;
            });
        }
    }
    for (int deckId = 0; deckId < Shared::Objects::MusicFavoriteDeck::MaxDeckCount; ++deckId) {
        favorites.emplace_back(std::to_string(deckId), [deckId](const ChartItem& item) {
            return Player::IsFavorite(deckId, item->Master->MusicPrimaryKey);
        });
    }
    return {categories, units, clearRanks, favorites};
}

SortKey MusicSelectViewModel::KeyOf(const ChartModel& chart, MusicSortType type) const
{
    const MusicMaster* music = chart.Master->Music();
    switch (type) {
    case MusicSortType::ReleaseDate:
        return music->DefaultOrder;
    case MusicSortType::MusicName:
        return music->ReadName;
    case MusicSortType::Level:
        return chart.Master->Level;
    case MusicSortType::BestScore:
        return chart.ClearInfo->GetScore(_scoreViewType);
    case MusicSortType::ClearRank:
        return std::to_underlying(chart.ClearInfo->ClearRank);
    case MusicSortType::ArtistName:
        return music->UnitName();
    case MusicSortType::BPM:
        return music->MusicBpm;
    case MusicSortType::ClearCount:
        return chart.ClearInfo->ClearCount;
    case MusicSortType::ScoreRank:
        if (const std::optional<ScoreRank> rank = chart.GetScoreRank(_scoreViewType))
            return std::to_underlying(*rank);
    }
    return {};
}
