#pragma once

#include "features/options/sounds/LiveSEPackModel.h"
#include "ui/sorting/SortFilterModel.h"

enum class LiveSEPackSortType { DebutOrder };
const EnumTable& DescribeEnum(LiveSEPackSortType);

enum class LiveSEPackFilterType { Type, OwnStatus, EmptySE, LongLoop };
const EnumTable& DescribeEnum(LiveSEPackFilterType);

// The list of the packs of hit sounds that the player can use or buy. The player can sort and filter the list.
class LiveSEPackListModel : public SortFilterModel<LiveSEPackModel::Pointer> {
public:
    LiveSEPackListModel(std::vector<LiveSEPackModel::Pointer> packs, std::shared_ptr<ISortFilterSaveData> saveData);
};
