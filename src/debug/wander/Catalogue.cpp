#include "debug/wander/Catalogue.h"

#include "framework/popup/FullScreenPopupContentBase.h"
#include "framework/popup/PopupContentBase.h"
#include "framework/scene/SceneFiles.h"

namespace {

std::vector<std::string> NamesOf(const std::function<std::string(Type)>& nameOrNothing)
{
    std::set<std::string> names;
    for (const Type type : Type::All()) {
        if (type.CanCreate())
            names.insert(nameOrNothing(type));
    }
    names.erase("");
    return {names.begin(), names.end()};
}

bool IsInGame(const std::string& layout)
{
    return Layouts::Exists(layout) && !Layouts::Exists("debug/" + layout);
}

} // namespace

std::vector<std::string> Catalogue::Screens()
{
    return NamesOf([](Type type) {
        const std::string name = Orvel::Scene::ToSceneName(type);
        const bool isScreen = type.DerivesFrom<IModule>() && type.Name().ends_with("Presenter");
        return isScreen && IsInGame(name) ? name : "";
    });
}

std::vector<std::string> Catalogue::Popups()
{
    return NamesOf([](Type type) {
        const std::string layout = "Popup/Content/" + type.Name();
        const bool isPopup =
            type.DerivesFrom<Orvel::Popup::PopupContentBase>() || type.DerivesFrom<FullScreenPopupContentBase>();
        return isPopup && IsInGame(layout) ? type.Name() : "";
    });
}

std::string Catalogue::NameOfPopup(const Node& frame)
{
    Ref<Component> content = frame.Find<Orvel::Popup::PopupContentBase>(WithInactive);
    if (!content)
        content = frame.Find<FullScreenPopupContentBase>(WithInactive);
    return content ? content->GetType().Name() : "";
}
