#pragma once

#include "framework/scene/SceneManager.h"

#include <optional>
#include <string>
#include <vector>

// The text that follows the colon in a link to a screen or popup, split at the commas. Item 0 is the name of the screen
// or popup. The parameters begin at item 1.
class LinkItems {
public:
    explicit LinkItems(std::string_view value);

    const std::string& Name() const { return _items.front(); }
    std::optional<std::string> Text(std::size_t index) const;
    // Return the item as a number, or throw std::invalid_argument if the item is not a number. If the item is missing,
    // Number() returns nothing, and RequiredNumber() throws.
    std::optional<int> Number(std::size_t index) const;
    int RequiredNumber(std::size_t index) const;

private:
    std::vector<std::string> _items;
};

// Declares that links can open a screen. `prepare` passes the parameters of the link to the screen. It is not needed
// for screens without parameters. Links cannot open screens without a SceneLink, because such screens would crash
// without their data.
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

// Defines how a link opens a popup or a full-screen page. Popups without a PopupLink can also be opened. For them, the
// virtual ShowAsync() of the base class is called, and the parameters of the link are ignored.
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
