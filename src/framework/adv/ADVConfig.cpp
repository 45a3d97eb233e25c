#include "framework/adv/ADVConfig.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVConfig, DataAsset);

} // namespace Orvel::ADV
