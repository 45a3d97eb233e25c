#pragma once

#include "engine/scene/Component.h"

namespace Orvel::Popup {

// A part that a popup adds to itself at run time. Its layout is "Popup/Element/" + the class's name.
class BaseElement : public Component {};

} // namespace Orvel::Popup
