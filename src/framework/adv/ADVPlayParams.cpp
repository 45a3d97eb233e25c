#include "framework/adv/ADVPlayParams.h"

#include "core/Numbers.h"

namespace Orvel::ADV {

ADVPlayParams& ADVPlayParams::Instance()
{
    static ADVPlayParams instance;
    return instance;
}

float ADVPlayParams::TextSpeed() const
{
    if (!Config)
        return UserConfig ? UserConfig->TextSpeed : 0;
    if (!UserConfig)
        return Config->DefaultTextSpeed;
    return Clamp<float>(UserConfig->TextSpeed, Config->MinTextSpeed, Config->MaxTextSpeed);
}

} // namespace Orvel::ADV
