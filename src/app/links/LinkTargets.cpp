#include "app/links/LinkTargets.h"

#include "core/Strings.h"
#include "engine/layout/Layouts.h"
#include "framework/popup/FullScreenPopupCreator.h"
#include "framework/popup/PopupCreator.h"
#include "framework/popup/PopupLifetime.h"
#include "framework/scene/SceneFiles.h"

#include <map>

using Orvel::Popup::PopupContentBase;

namespace {

// Links are registered while global variables are being initialized. The map is a local variable, because a global map
// might not be initialized yet at that time.
template <class Step> std::map<std::string, Step>& Registered()
{
    static std::map<std::string, Step> steps;
    return steps;
}

template <class Step> Step Find(const std::string& name)
{
    const auto found = Registered<Step>().find(name);
    return found == Registered<Step>().end() ? nullptr : found->second;
}

Type PresenterNamed(const std::string& name)
{
    return Type::Named(name + "Presenter");
}

} // namespace

LinkItems::LinkItems(std::string_view value) : _items(Split(value, ',')) {}

std::optional<std::string> LinkItems::Text(std::size_t index) const
{
    return index < _items.size() ? std::optional(_items[index]) : std::nullopt;
}

std::optional<int> LinkItems::Number(std::size_t index) const
{
    return index < _items.size() ? std::optional(RequiredNumber(index)) : std::nullopt;
}

int LinkItems::RequiredNumber(std::size_t index) const
{
    if (const auto number = ParseInt(Text(index).value_or("")))
        return *number;
    throw std::invalid_argument(fmt::format("Parameter {} of the link to {} must be a number.", index, Name()));
}

SceneLink::SceneLink(std::string name, Preparation prepare)
{
    Registered<Preparation>()[std::move(name)] = prepare;
}

bool SceneLink::Exists(const std::string& name)
{
    const Type type = PresenterNamed(name);
    return Registered<Preparation>().contains(name) && type && type.CanCreate()
           && type.DerivesFrom<Orvel::Scene::IModule>() && Layouts::Exists(Orvel::Scene::ToSceneName(type));
}

void SceneLink::Open(const LinkItems& items)
{
    const auto prepare = Find<Preparation>(items.Name());
    SceneManager::LoadSceneAsync(PresenterNamed(items.Name()), prepare ? prepare(items) : nullptr).Forget();
}

PopupLink::PopupLink(std::string name, ShowStep show)
{
    Registered<ShowStep>()[std::move(name)] = show;
}

bool PopupLink::Exists(const std::string& name)
{
    const Type type = Type::Named(name);
    return type && type.CanCreate()
           && (type.DerivesFrom<PopupContentBase>() || type.DerivesFrom<FullScreenPopupContentBase>());
}

Task<> PopupLink::OpenAsync(LinkItems items)
{
    const Type type = Type::Named(items.Name());
    const auto show = Find<ShowStep>(items.Name());
    if (type.DerivesFrom<PopupContentBase>()) {
        const auto dialog = co_await Orvel::Popup::PopupCreator::CreateAsync(type);
        const OnExit discard([dialog] { DiscardUnlessShown(dialog); });
        co_await (show ? show(dialog, items) : dialog->ShowAsync());
    } else {
        const auto page = co_await FullScreenPopupCreator::CreateAsync(type);
        const OnExit discard([page] { DiscardUnlessShown(page); });
        co_await (show ? show(page, items) : page->ShowAsync(true));
    }
}
