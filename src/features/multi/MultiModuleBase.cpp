#include "features/multi/MultiModuleBase.h"

#include "app/header/StatusHeaderModule.h"
#include "framework/appbase/BackgroundModule.h"

REGISTER_COMPONENT(MultiModuleBase, FadeModuleBase);

Task<> MultiModuleBase::InitializeAsync()
{
    _statusHeaderModule->DisableButtons();
    return {};
}

Task<> MultiModuleBase::OpenAsync()
{
    const Task<> fade = FadeModuleBase::OpenAsync();
    return WhenAll(fade, _backgroundModule->ShowAsync(BackgroundModule::Mode::Live));
}
