#include "framework/DontDestroySetter.h"

#include "engine/scene/Scenes.h"

namespace Orvel {

REGISTER_COMPONENT(DontDestroySetter);

void DontDestroySetter::OnWake()
{
    KeepForever(GetNode());
    RemoveFromNode();
}

} // namespace Orvel
