#include "app/header/MenuButtonModule.h"

REGISTER_COMPONENT(MenuButtonModule, FadeModuleBase);

Task<> MenuButtonModule::OnChangeSceneAsync()
{
    _button.ResetForNextScreen();
    return {};
}
