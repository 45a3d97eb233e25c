#include "framework/adv/view/ADVForegroundImageManager.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVForegroundImageManager);

} // namespace Orvel::ADV
