#pragma once

#include "framework/appbase/FadeModuleBase.h"

class BackgroundModule;
class MultiConnectionHolderModule;
class StampModule;
class StatusHeaderModule;
class TitleHeaderModule;

// The base of a room's screens, from its waiting to the choice of difficulties. They hand one connection and one picker
// of stamps on to each other. Nothing can be bought in a room.
class MultiModuleBase : public FadeModuleBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;

    Ref<MultiConnectionHolderModule> Holder() const { return _holder; }

protected:
    MultiModuleBase() = default;

    ModuleField<BackgroundModule> _backgroundModule{this, "_backgroundModule"};
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    ModuleField<StatusHeaderModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MultiConnectionHolderModule> _holder{this, "_holder"};
    ModuleField<StampModule> _stampModule{this, "_stampModule"};
};
