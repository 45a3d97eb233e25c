#pragma once

#include "features/options/sounds/LiveSEPackModel.h"
#include "ui/sorting/SortFilterModel.h"

enum class LiveSEPackSortType { DebutOrder };
const EnumTable& DescribeEnum(LiveSEPackSortType);

enum class LiveSEPackFilterType { Type, OwnStatus, EmptySE, LongLoop };
const EnumTable& DescribeEnum(LiveSEPackFilterType);

// The list of all packs of hit sounds, which the player can sort and filter.
class LiveSEPackListModel : public SortFilterModel<LiveSEPackModel::Pointer> {
public:
    LiveSEPackListModel(std::vector<LiveSEPackModel::Pointer> packs, std::shared_ptr<ISortFilterSaveData> saveData);
};
