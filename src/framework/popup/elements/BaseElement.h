#pragma once

#include "engine/scene/Component.h"

namespace Orvel::Popup {

// The base of the parts, such as texts and buttons, that are added to a popup at run time. The layout of each is
// "Popup/Element/" followed by the name of its class.
class BaseElement : public Component {};

} // namespace Orvel::Popup
