#include "app/header/StatusHeaderModuleBase.h"

#include "engine/streams/Timer.h"
#include "shared/Player.h"

REGISTER_COMPONENT(StatusHeaderModuleBase, FadeModuleBase);

Task<> StatusHeaderModuleBase::InitializeAsync()
{
    UpdateDiamondText();
    return {};
}

Task<> StatusHeaderModuleBase::OnChangeSceneAsync()
{
    _diamondPurchaseButton.ResetForNextScreen();
    return {};
}

void StatusHeaderModuleBase::UpdateDiamondText()
{
    if (Player::Data)
        _diamondText->SetAmount(Player::GetDiamondNum());
}

void StatusHeaderModuleBase::OnStart()
{
    Every(this, UpdateIntervalMilliseconds / 1000.0f, [this] { UpdateInterval(); }, Begin::Now);
}
