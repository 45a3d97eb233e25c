#include "features/music/select/MusicSortFilterView.h"

REGISTER_COMPONENT(MusicSortFilterView, SortFilterControls);
