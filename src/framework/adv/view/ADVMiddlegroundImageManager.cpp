#include "framework/adv/view/ADVMiddlegroundImageManager.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVMiddlegroundImageManager);

} // namespace Orvel::ADV
