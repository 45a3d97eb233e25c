#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/characters/CharacterSceneContext.h"
#include "framework/scene/SceneManager.h"

// The base of the screens about one character.
class CharacterSceneBase : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // The initializer of any of them, within a visit or to begin one.
    static Orvel::Scene::ModuleInitializer With(std::shared_ptr<CharacterSceneContext> context);
    static Orvel::Scene::ModuleInitializer With(const CharacterMaster* character);

    Task<> InitializeAsync(std::shared_ptr<CharacterSceneContext> context);

protected:
    virtual Task<> InitializeInternalAsync() = 0;

    std::shared_ptr<CharacterSceneContext> _context;
};
