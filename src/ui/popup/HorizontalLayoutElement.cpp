#include "ui/popup/HorizontalLayoutElement.h"

REGISTER_COMPONENT(HorizontalLayoutElement, Orvel::Popup::BaseElement);
