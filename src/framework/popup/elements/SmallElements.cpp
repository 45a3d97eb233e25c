#include "framework/popup/elements/SmallElements.h"

REGISTER_COMPONENT(Orvel::Popup::BaseElement);
REGISTER_COMPONENT(Orvel::Popup::ScrollLayout, Orvel::Popup::BaseElement);
REGISTER_COMPONENT(Orvel::Popup::ButtonLayout, Orvel::Popup::BaseElement);
REGISTER_COMPONENT(Orvel::Popup::HorizontalLayout, Orvel::Popup::BaseElement);
REGISTER_COMPONENT(Orvel::Popup::VerticalLayout, Orvel::Popup::BaseElement);
REGISTER_COMPONENT(Orvel::Popup::AroundElement, Orvel::Popup::BaseElement);
REGISTER_COMPONENT(Orvel::Popup::SpaceElement, Orvel::Popup::BaseElement);
REGISTER_COMPONENT(Orvel::Popup::ScrollElement, Orvel::Popup::BaseElement);
REGISTER_COMPONENT(Orvel::Popup::ToggleItem, Orvel::Popup::BaseElement);
