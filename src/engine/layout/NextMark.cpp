#include "engine/layout/NextMark.h"

namespace Engine {

REGISTER_COMPONENT(NextMark);

} // namespace Engine
