#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/characters/CharacterSceneContext.h"
#include "framework/scene/SceneManager.h"

// The base of the screens about one character.
class CharacterSceneBase : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // Returns an initializer for any of these screens. A screen that opens another one within the same visit passes its
    // own context. Passing a character begins a new visit.
    static Orvel::Scene::ModuleInitializer With(std::shared_ptr<CharacterSceneContext> context);
    static Orvel::Scene::ModuleInitializer With(const CharacterMaster* character);

    Task<> InitializeAsync(std::shared_ptr<CharacterSceneContext> context);

protected:
    virtual Task<> InitializeInternalAsync() = 0;

    std::shared_ptr<CharacterSceneContext> _context;
};
