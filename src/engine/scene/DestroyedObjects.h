#pragma once

#include "engine/scene/SceneObject.h"

#include <memory>

// Keeps the memory of destroyed objects until none of their functions can be running any more.
namespace Engine::Detail::DestroyedObjects {

// Takes a destroyed object, to free it later. If the object still points to another object, pass the other one as
// `needed`. It is then freed after `object`.
void Keep(std::unique_ptr<SceneObject> object, SceneObject* needed = nullptr);

// Called at the end of a frame. Frees all objects that no coroutine uses any more.
void FreeUnused();

} // namespace Engine::Detail::DestroyedObjects
