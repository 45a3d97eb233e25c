#pragma once

#include "engine/scene/Type.h"
#include "framework/scene/IModule.h"

#include <string>

// Each type of module belongs to one scene. These functions find the scene of a type and the type of a scene, and load
// and unload scenes.
namespace Orvel::Scene {

// The name of the scene that contains a module of this type. For HomePresenter it is "Home".
std::string ToSceneName(Type type);
// The type of the module that the scene contains. Empty when no module belongs to a scene of this name.
Type TypeInScene(std::string_view sceneName);
// Throws when two types of module belong to the same scene.
void CheckSceneNames();

// The actual type of the module. Empty when the module no longer exists.
Type TypeOf(Ref<IModule> module);

// Loads the scene of this type, and returns its module. When there is no such scene, or no module of this type at its
// root, it throws and leaves nothing loaded.
Task<Ref<IModule>> LoadSceneFileAsync(Type type);
// Unloads the module's scene without calling CloseAsync. Does nothing when the module no longer exists.
void UnloadSceneFile(Ref<IModule> module);

} // namespace Orvel::Scene
