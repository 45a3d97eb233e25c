#pragma once

#include "engine/scene/SceneObject.h"

#include <memory>

// Keeps the memory of destroyed objects until nobody can be inside them any more.
namespace Engine::Detail::Graveyard {

// `needed` is what the object still points to, which is then freed after it.
void Bury(std::unique_ptr<SceneObject> object, SceneObject* needed = nullptr);

// At the end of a frame: frees all in which no coroutine is left.
void FreeUnheld();

} // namespace Engine::Detail::Graveyard
