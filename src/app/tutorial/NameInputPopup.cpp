#include "app/tutorial/NameInputPopup.h"

#include "app/tutorial/TutorialManager.h"
#include "engine/widgets/Button.h"
#include "features/profile/ProfileHelper.h"
#include "shared/Player.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(NameInputPopup, QZVPopupContentBase);

Task<> NameInputPopup::ShowAsync()
{
    return AwaitClosingAsync(OpenAsync());
}

Task<> NameInputPopup::OpenAsync()
{
    SetTitle("應徵送電員");
    _inputField->SetText(Player::Data->Profile->Nickname);

    co_await AddButtonAsync(CommonTextType::Confirm, [this] { return SubmitAsync(); });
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
