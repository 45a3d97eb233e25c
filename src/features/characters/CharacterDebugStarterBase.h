#pragma once

#include "features/characters/CharacterSceneBase.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/characters/CharacterMaster.h"
#include "shared/helpers/Collections.h"

// Opens a character screen for testing, with a random character from the bands that can be trained.
template <class T> class CharacterDebugStarterBase : public DebugStarterBase<T> {
protected:
    Task<> AwakeAsync() override
    {
        const auto members =
            CharacterMaster::Where([](const CharacterMaster* one) { return one->Unit()->CanTraining; });
        if (members.empty())
            throw std::runtime_error("The tables have no character in a band that can be trained");
        _context = std::make_shared<CharacterSceneContext>(Orvel::Extensions::RandomOrDefault(members));
        return {};
    }

    Task<> InitializeAsync(Ref<T> screen) override { return screen->InitializeAsync(_context); }

private:
    std::shared_ptr<CharacterSceneContext> _context;
};
