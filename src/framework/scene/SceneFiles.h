#pragma once

#include "engine/scene/Type.h"
#include "framework/scene/IModule.h"

#include <string>

// How the types of modules and their scenes belong together.
namespace Orvel::Scene {

// `HomePresenter` lives in the scene "Home".
std::string ToSceneName(Type type);
// The type of module that lives in that scene; empty when there is none.
Type TypeInScene(std::string_view sceneName);
// Throws when two types of module would live in one scene.
void CheckSceneNames();

// Empty for a module that is gone.
Type TypeOf(Ref<IModule> module);

// Throws when there is no such scene or its root is not of that type, and then leaves nothing loaded.
Task<Ref<IModule>> LoadSceneFileAsync(Type type);
// Without closing it. Does nothing for a module that is gone.
void UnloadSceneFile(Ref<IModule> module);

} // namespace Orvel::Scene
