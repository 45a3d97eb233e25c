#include "ui/popup/DangerButtonElement.h"

REGISTER_COMPONENT(DangerButtonElement, Orvel::Popup::ButtonElement);
