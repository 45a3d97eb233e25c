#pragma once

#include "engine/base/Owner.h"

namespace Engine {

// An owner that belongs to the scene tree. Once destroyed, its memory stays until the end of the frame and until its
// last coroutine has ended; that is why its members may be coroutines.
class SceneObject : public Owner {
protected:
    SceneObject() = default;
};

} // namespace Engine
