#include "features/cards/list/CardSortFilterPopUp.h"

REGISTER_COMPONENT(CardSortFilterView, SortFilterControls);
REGISTER_COMPONENT(CardSortFilterPopUp, QZVPopupContentBase);
