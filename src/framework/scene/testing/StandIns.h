#pragma once

#include "engine/layout/Layouts.h"
#include "framework/scene/ModuleBase.h"
#include "framework/scene/SceneFiles.h"

// Replaces a screen or popup of the game with a class of the test, or hides a screen, until the end of the test. If the
// game has no screen or popup of the given name, the class of the test is simply added.
namespace StandIns {

inline void HideScreen(std::string_view sceneName)
{
    if (const Type type = Orvel::Scene::TypeInScene(sceneName))
        TypeRegistration::Hide(type.Name());
}

template <class T, class Base = ModuleBase> void Screen(const std::string& sceneName)
{
    HideScreen(sceneName);
    const std::string name = sceneName + "Presenter";
    TypeRegistration::Of<T, Base>(name.c_str());
    Layouts::Define(sceneName, fmt::format("<{}/>", name));
}

template <class T, class... Bases> void Popup(const std::string& name)
{
    TypeRegistration::Hide(name);
    TypeRegistration::Of<T, Bases...>(name.c_str());
    Layouts::Define("Popup/Content/" + name, fmt::format(R"(<{} size="600 200"/>)", name));
}

} // namespace StandIns
