#include "features/profile/friends/FriendListSortPopup.h"

REGISTER_COMPONENT(FriendListSortPopupView, SortFilterControls);
REGISTER_COMPONENT(FriendListSortPopup, QZVPopupContentBase);
