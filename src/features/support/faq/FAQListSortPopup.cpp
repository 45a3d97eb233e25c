#include "features/support/faq/FAQListSortPopup.h"

REGISTER_COMPONENT(FAQListSortPopupView, SortFilterControls);
REGISTER_COMPONENT(FAQListSortPopup, QZVPopupContentBase);
