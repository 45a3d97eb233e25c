#pragma once

#include "features/music/select/IMusicSelectModel.h"
#include "features/music/select/MusicSortType.h"
#include "ui/sorting/SortFilterViewBase.h"

class MusicSortFilterView : public SortFilterViewBase<MusicFilterType, MusicSortType, ChartItem> {};
