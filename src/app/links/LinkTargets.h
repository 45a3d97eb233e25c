#pragma once

#include "framework/scene/SceneManager.h"

#include <optional>
#include <string>
#include <vector>

// The value of a link to a screen or popup, cut at its commas. Item 0 is the name, the parameters count from 1.
class LinkItems {
public:
    explicit LinkItems(std::string_view value);

    const std::string& Name() const { return _items.front(); }
    std::optional<std::string> Text(std::size_t index) const;
    // Both throw std::invalid_argument for an item that is no number, the second also for one that is absent.
    std::optional<int> Number(std::size_t index) const;
    int RequiredNumber(std::size_t index) const;

private:
    std::vector<std::string> _items;
};

// Links can open the screens that have one of these. It tells how the parameters of a link reach the screen, or leaves
// that out for one that needs none: to open any other without its data would be the end of the program.
//
//     const SceneLink link("StockList");
//
//     const SceneLink link("TowerStageSelect", [](const LinkItems& items) {
//         return SceneLink::With<TowerStageSelectPresenter>(
//             [tower = TowerMaster::Get(items.RequiredNumber(1))](auto screen) { return screen->ShowAsync(tower); });
//     });
class SceneLink {
public:
    // Runs when the link is executed, before anything opens.
    using Preparation = Orvel::Scene::ModuleInitializer (*)(const LinkItems&);

    explicit SceneLink(std::string name, Preparation prepare = nullptr);

    // T is the presenter, or an interface of it.
    template <class T> static Orvel::Scene::ModuleInitializer With(std::function<Task<>(Ref<T>)> initializer)
    {
        return [initializer](Ref<Orvel::Scene::IModule> screen) { return initializer(screen.As<T>()); };
    }

    // By the name of the presenter without "Presenter".
    static bool Exists(const std::string& name);
    static void Open(const LinkItems& items);
};

// Tells how a link shows a dialog or a full-screen page. One without it gets the plain ShowAsync of its base.
//
//     const PopupLink link("HelpPopup", [](Ref<Component> popup, LinkItems) { return
//     popup.As<HelpPopup>()->ShowAsync(); });
class PopupLink {
public:
    using ShowStep = Task<> (*)(Ref<Component> content, LinkItems items);

    PopupLink(std::string name, ShowStep show);

    // By the name of the content's class.
    static bool Exists(const std::string& name);
    static Task<> OpenAsync(LinkItems items);
};
