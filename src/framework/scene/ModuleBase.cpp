#include "framework/scene/ModuleBase.h"

namespace Orvel::Scene {

REGISTER_COMPONENT(IModule);
REGISTER_COMPONENT(ModuleBase, IModule);

} // namespace Orvel::Scene
