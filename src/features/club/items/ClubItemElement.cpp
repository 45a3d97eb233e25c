#include "features/club/items/ClubItemElement.h"

#include "features/club/items/ClubItemView.h"

REGISTER_COMPONENT(ClubItemElement, Orvel::Popup::BaseElement);
