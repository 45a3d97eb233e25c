#pragma once

#include "engine/base/Owner.h"

namespace Engine {

// An owner that belongs to the scene tree: a node, a component or a scene. After it has been destroyed, its memory is
// kept until the end of the frame, and until its last coroutine has ended. That is why its member functions may be
// coroutines.
class SceneObject : public Owner {
protected:
    SceneObject() = default;
};

} // namespace Engine
