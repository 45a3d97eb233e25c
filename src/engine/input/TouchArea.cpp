#include "engine/input/TouchArea.h"

namespace Engine {

REGISTER_COMPONENT(TouchArea);

} // namespace Engine
