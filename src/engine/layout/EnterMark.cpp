#include "engine/layout/EnterMark.h"

namespace Engine {

REGISTER_COMPONENT(EnterMark);

} // namespace Engine
