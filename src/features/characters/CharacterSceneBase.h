#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/characters/CharacterSceneContext.h"
#include "framework/scene/SceneManager.h"

class CharacterSceneBase : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // Both functions return an initializer for any of the character screens. Pass the context of the current screen to
    // stay in the same visit. Pass a character to begin a new visit.
    static Orvel::Scene::ModuleInitializer With(std::shared_ptr<CharacterSceneContext> context);
    static Orvel::Scene::ModuleInitializer With(const CharacterMaster* character);

    Task<> InitializeAsync(std::shared_ptr<CharacterSceneContext> context);

protected:
    virtual Task<> InitializeInternalAsync() = 0;

    std::shared_ptr<CharacterSceneContext> _context;
};
