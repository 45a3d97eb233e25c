#include "features/options/sounds/packs/LiveSEPackSortFilterPopup.h"

REGISTER_COMPONENT(LiveSEPackSortFilterView, SortFilterControls);
REGISTER_COMPONENT(LiveSEPackSortFilterPopup, QZVPopupContentBase);
