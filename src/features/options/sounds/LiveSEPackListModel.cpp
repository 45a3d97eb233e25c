#include "features/options/sounds/LiveSEPackListModel.h"

namespace {

using Pack = LiveSEPackModel::Pointer;

void SortByDebut(std::vector<Pack>& packs, SortDirection direction)
{
    std::ranges::sort(packs, {}, [](const Pack& pack) { return std::pair(pack->Master->StartDate, pack->Id()); });
    if (direction == SortDirection::Descending)
        std::ranges::reverse(packs);
}

// Returns two filters: one for the packs that have a sound for any of these slots, and one for the packs that have
// none.
LiveSEPackListModel::FilterGroup SupportFilters(std::set<LiveSECategory> slots)
{
    const auto supports = [slots](const Pack& pack) {
        return std::ranges::any_of(pack->Contents(),
                                   [&](const LiveSEMaster* sound) { return slots.contains(sound->Category); });
    };
    return {{CommonTextType::LiveSEPackCategorySupport, supports},
            {CommonTextType::LiveSEPackCategoryNotSupport, std::not_fn(supports)}};
}

} // namespace

const EnumTable& DescribeEnum(LiveSEPackSortType)
{
    static const EnumTable table{{LiveSEPackSortType::DebutOrder, "DebutOrder", "登場順"}};
    return table;
}

const EnumTable& DescribeEnum(LiveSEPackFilterType)
{
    static const EnumTable table{
        {LiveSEPackFilterType::Type, "Type", "點擊SE種類"},
        {LiveSEPackFilterType::OwnStatus, "OwnStatus", "持有狀態"},
        {LiveSEPackFilterType::EmptySE, "EmptySE", "空打擊"},
        {LiveSEPackFilterType::LongLoop, "LongLoop", "LongLoop"},
    };
    return table;
}

LiveSEPackListModel::LiveSEPackListModel(std::vector<Pack> packs, std::shared_ptr<ISortFilterSaveData> saveData)
{
    FilterGroup kinds;
    for (const LiveSEPackCategory kind : EnumValues<LiveSEPackCategory>())
        kinds.emplace_back(EnumText(kind), [kind](const Pack& pack) { return pack->Master->Category == kind; });
    const FilterGroup ownership{
        {CommonTextType::LiveSEPackNotOwned, [](const Pack& pack) { return !pack->IsOwned; }},
        {CommonTextType::LiveSEPackOwned, [](const Pack& pack) { return pack->IsOwned; }},
    };

    using enum LiveSECategory;
    Initialize(std::move(packs), std::move(saveData),
               {SortItem<Pack>::CreateItem(LiveSEPackSortType::DebutOrder, SortByDebut)},
               {kinds, ownership, SupportFilters({TapEmpty, ScratchEmpty}), SupportFilters({LongLoop})});
}
