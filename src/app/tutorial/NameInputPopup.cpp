#include "app/tutorial/NameInputPopup.h"

#include "app/tutorial/TutorialManager.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/widgets/Button.h"
#include "features/profile/ProfileHelper.h"
#include "shared/Player.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(NameInputPopup, QZVPopupContentBase);

Task<> NameInputPopup::ShowAsync()
{
    const Task<> hidden = WaitHideAsync();
    return WhenAll(OpenAsync(), hidden);
}

Task<> NameInputPopup::OpenAsync()
{
    SetTitle("送電員報到");
    _inputField->SetText(Player::Data->Profile->Nickname);

    const Ref<ButtonElement> confirm = co_await AddBottomButtonAsync(true);
    confirm->SetText(GetText(CommonTextType::Confirm));
    SoundExtensions::AddSE(confirm->GetButton()->OnClick).Add(this, [this] { SubmitAsync().Forget(); });
    co_await QZVPopupContentBase::ShowAsync();
}

Task<> NameInputPopup::SubmitAsync()
{
    if (!co_await ProfileHelper::EditNicknameAsync(_inputField->Text())) {
        _inputField->ActivateInputField();
        co_return;
    }
    TutorialManager::UpdatePhase(Shared::Objects::TutorialPhase::FinishNameInput);
    HideAsync().Forget();
}
