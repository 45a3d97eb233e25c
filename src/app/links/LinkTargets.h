#pragma once

#include "framework/scene/SceneManager.h"

#include <optional>
#include <string>
#include <vector>

// What stands behind the colon of a link to a screen or popup, split at its commas. Item 0 is the name of the screen or
// popup, and the parameters begin at item 1.
class LinkItems {
public:
    explicit LinkItems(std::string_view value);

    const std::string& Name() const { return _items.front(); }
    std::optional<std::string> Text(std::size_t index) const;
    // Both throw std::invalid_argument if the item is not a number. If the item is missing, Number() returns nothing,
    // and RequiredNumber() throws.
    std::optional<int> Number(std::size_t index) const;
    int RequiredNumber(std::size_t index) const;

private:
    std::vector<std::string> _items;
};

// Allows links to open a screen. `prepare` passes the link's parameters on to the screen, and is left out if the screen
// needs none. Other screens cannot be opened by links, because without the data that they need they would crash.
//
//     const SceneLink link("StockList");
//
//     const SceneLink link("TowerStageSelect", [](const LinkItems& items) {
//         return SceneLink::With<TowerStageSelectPresenter>(
//             [tower = TowerMaster::Get(items.RequiredNumber(1))](auto screen) { return screen->ShowAsync(tower); });
//     });
class SceneLink {
public:
    // Reads the parameters and returns the screen's initializer. Called when the link is followed, before the screen
    // opens.
    using Preparation = Orvel::Scene::ModuleInitializer (*)(const LinkItems&);

    explicit SceneLink(std::string name, Preparation prepare = nullptr);

    // T is the class of the presenter, or an interface that it implements.
    template <class T> static Orvel::Scene::ModuleInitializer With(std::function<Task<>(Ref<T>)> initializer)
    {
        return [initializer](Ref<Orvel::Scene::IModule> screen) { return initializer(screen.As<T>()); };
    }

    // `name` is the name of the presenter's class without "Presenter".
    static bool Exists(const std::string& name);
    static void Open(const LinkItems& items);
};

// Tells how a link shows a popup or a full-screen page. Without a PopupLink, the ShowAsync of its base class is called,
// and the link's parameters are ignored.
//
//     const PopupLink link("HelpPopup",
//                          [](Ref<Component> popup, LinkItems) { return popup.As<HelpPopup>()->ShowAsync(); });
class PopupLink {
public:
    using ShowStep = Task<> (*)(Ref<Component> content, LinkItems items);

    PopupLink(std::string name, ShowStep show);

    // `name` is the name of the popup's class.
    static bool Exists(const std::string& name);
    static Task<> OpenAsync(LinkItems items);
};
