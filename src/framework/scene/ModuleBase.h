#pragma once

#include "engine/scene/Component.h"
#include "framework/scene/IModule.h"
#include "framework/scene/ModuleField.h"

namespace Orvel::Scene {

class ModuleBase : public Component, public IModule {
public:
    Ref<Node> HostObject() const final { return GetNode(); }
    bool IsInitialized() const final { return _isInitialized; }
    void SetInitialized(bool isInitialized) final { _isInitialized = isInitialized; }

    Task<> InitializeAsync() override { return {}; }
    Task<> OpenAsync() override { return {}; }
    Task<> CloseAsync() override { return {}; }
    Task<> FinishOpenAsync() override { return {}; }
    Task<> OnChangeSceneAsync() override { return {}; }

protected:
    ModuleBase() = default;

private:
    bool _isInitialized = false;
};

} // namespace Orvel::Scene

using Orvel::Scene::ModuleBase;
