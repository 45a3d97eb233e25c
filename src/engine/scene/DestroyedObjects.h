#pragma once

#include "engine/scene/SceneObject.h"

#include <memory>

// Keeps the memory of destroyed objects until none of their functions can be running any more.
namespace Engine::Detail::DestroyedObjects {

// Takes over a destroyed object, to free it later. If `object` still points to another object, pass that one as
// `needed`, so that it is freed after `object`.
void Keep(std::unique_ptr<SceneObject> object, SceneObject* needed = nullptr);

// Called at the end of a frame. Frees all objects that no coroutine uses any more.
void FreeUnused();

} // namespace Engine::Detail::DestroyedObjects
