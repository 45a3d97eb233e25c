#include "features/characters/CharacterSceneBase.h"

Orvel::Scene::ModuleInitializer CharacterSceneBase::With(std::shared_ptr<CharacterSceneContext> context)
{
    return [context](Ref<Orvel::Scene::IModule> screen) {
        return screen.As<CharacterSceneBase>()->InitializeAsync(context);
    };
}

Orvel::Scene::ModuleInitializer CharacterSceneBase::With(const CharacterMaster* character)
{
    return With(std::make_shared<CharacterSceneContext>(character));
}

Task<> CharacterSceneBase::InitializeAsync(std::shared_ptr<CharacterSceneContext> context)
{
    _context = std::move(context);
    return InitializeInternalAsync();
}
