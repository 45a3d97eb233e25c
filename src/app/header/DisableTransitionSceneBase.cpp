#include "app/header/DisableTransitionSceneBase.h"

#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "app/header/StatusHeaderModule.h"
#include "assets/sound/SoundPlayer.h"
#include "framework/appbase/ConfirmLoss.h"

REGISTER_COMPONENT(DisableTransitionSceneBase, StandardSceneBase);

Task<> DisableTransitionSceneBase::InitializeAsync()
{
    _menuButtonModule->Disable();
    _statusHeaderModule->DisableButtons();
    _backButtonModule->OnClickInScene().Add(this, [this] { LeaveAsync().Forget(); });
    return {};
}

Task<> DisableTransitionSceneBase::LeaveAsync()
{
    const bool isChanged = IsChanged();
    SoundPlayer::SE().Play(isChanged ? OutgameSE::OK : OutgameSE::Cancel);
    if (isChanged) {
        if (!co_await ConfirmLossAsync("確認", CommonTextType::ReturnWithoutSavingChangesConfirm))
            co_return;
    }
    BackButtonModule::CheckAndBack();
}
