#include "framework/scene/SceneFiles.h"

#include "core/Strings.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "framework/scene/DebugStarterBase.h"
#include "shared/Config.h"

namespace Orvel::Scene {
namespace {

std::vector<Type> ModuleTypes()
{
    std::vector<Type> types = Type::All();
    std::erase_if(types, [](Type type) { return !type.CanCreate() || !type.DerivesFrom<IModule>(); });
    return types;
}

} // namespace

std::string ToSceneName(Type type)
{
    std::string name = type.Name();
    for (const std::string& word : Config::Instance().ToSceneNameRemoveWords)
        name = ReplaceAll(name, word, "");
    return name;
}

Type TypeInScene(std::string_view sceneName)
{
    const std::vector<Type> types = ModuleTypes();
    const auto found = std::ranges::find(types, sceneName, ToSceneName);
    return found == types.end() ? Type() : *found;
}

void CheckSceneNames()
{
    std::map<std::string, Type> typesByScene;
    for (const Type type : ModuleTypes()) {
        const auto [other, isNew] = typesByScene.emplace(ToSceneName(type), type);
        if (!isNew)
            throw std::logic_error(fmt::format("{} and {} both have the scene name {}. Rename one of them",
                                               other->second.Name(), type.Name(), other->first));
    }
}

Type TypeOf(Ref<IModule> module)
{
    const Ref<Component> component = module.As<Component>();
    return component ? component->GetType() : Type();
}

Task<Ref<IModule>> LoadSceneFileAsync(Type type)
{
    if (!type.IsRegistered())
        throw std::invalid_argument(fmt::format("There is no screen or module {}", type.Name()));
    const std::string name = ToSceneName(type);
    const Ref<LoadedScene> scene = co_await LoadScene(name);
    if (!scene)
        throw std::runtime_error(fmt::format("There is no layout {} for {}", name, type.Name()));

    for (const Ref<Node>& root : scene->Roots()) {
        const Ref<IModule> module = root->GetExact(type).As<IModule>();
        if (!module)
            continue;
        // The caller opens this screen, so the debug starter must not open it as well.
        if (const Ref<DebugStarter> starter = root->Find<DebugStarter>(WithInactive))
            starter->SetEnabled(false);
        co_return module;
    }
    scene->Unload();
    throw std::runtime_error(fmt::format("The root element of the layout {} must be <{}>", name, type.Name()));
}

void UnloadSceneFile(Ref<IModule> module)
{
    if (module)
        UnloadScene(SceneOf(module->HostObject()));
}

} // namespace Orvel::Scene
