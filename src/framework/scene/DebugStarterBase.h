#pragma once

#include "engine/scene/Component.h"
#include "framework/scene/IModule.h"

namespace Orvel::Scene {

// The part of a debug starter that does not depend on the type of its screen. SceneManager only knows this part.
class DebugStarter : public Component {
public:
    // Prepares the test data. Runs before the screen's modules are loaded.
    virtual Task<> AwakeAsync() { return {}; }
    virtual Task<> InitializeScreenAsync(Ref<IModule> screen) = 0;

protected:
    void OnStart() final;
};

// Gives a screen test parameters when it is opened on its own, for example by `./play --scene NAME`. It is placed in
// the screen's layout, `<with><CardDetailDebugStarter/></with>`, and does nothing when the screen is opened from
// another one.
template <class T> class DebugStarterBase : public DebugStarter {
protected:
    // Runs in place of the initializer that another screen would have passed.
    virtual Task<> InitializeAsync(Ref<T>) { return {}; }

private:
    Task<> InitializeScreenAsync(Ref<IModule> screen) final { return InitializeAsync(screen.As<T>()); }
};

// Holds a copy of a screen's debug starter, as long as the player can go back to the screen. The starter in the layout
// is destroyed with its screen. When the player comes back, the new screen gets the copy, with its test data and
// everything else that it has stored. For a screen without a starter, this does nothing.
class KeptStarter {
public:
    KeptStarter() = default;
    KeptStarter(const KeptStarter&) = delete;
    ~KeptStarter();

    // Copies the screen's starter and lets the copy prepare its test data. Does nothing if there is already a copy.
    Task<> PrepareAsync(Ref<IModule> screen);
    Task<> InitializeAsync(Ref<IModule> screen) const;

private:
    Ref<DebugStarter> _starter;
};

} // namespace Orvel::Scene

using Orvel::Scene::DebugStarterBase;
