#pragma once

#include "engine/scene/Component.h"
#include "framework/scene/IModule.h"

namespace Orvel::Scene {

// The side of a starter that the manager sees.
class DebugStarter : public Component {
public:
    // Prepares made-up data, before the screen's modules load.
    virtual Task<> AwakeAsync() { return {}; }
    virtual Task<> InitializeScreenAsync(Ref<IModule> screen) = 0;

protected:
    void OnStart() final;
};

// Gives a screen made-up parameters when it is opened on its own, as by `./play --scene NAME`. It stands in the
// screen's layout, `<with><CardDetailDebugStarter/></with>`, and does nothing when the screen is reached in the game.
template <class T> class DebugStarterBase : public DebugStarter {
protected:
    // Takes the place of the caller's initializer.
    virtual Task<> InitializeAsync(Ref<T>) { return {}; }

private:
    Task<> InitializeScreenAsync(Ref<IModule> screen) final { return InitializeAsync(screen.As<T>()); }
};

// The starter of an entry of the way back. It is a copy of the one in the layout, for that goes with the screen, and
// who comes back is to find what was made up and noted before. For a screen without a starter it does nothing.
class KeptStarter {
public:
    KeptStarter() = default;
    KeptStarter(const KeptStarter&) = delete;
    ~KeptStarter();

    // Makes things up, the first time.
    Task<> PrepareAsync(Ref<IModule> screen);
    Task<> InitializeAsync(Ref<IModule> screen) const;

private:
    Ref<DebugStarter> _starter;
};

} // namespace Orvel::Scene

using Orvel::Scene::DebugStarterBase;
