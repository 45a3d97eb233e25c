#include "app/account/TransferConfirmationPopup.h"

#include "engine/text/Label.h"

using Shared::Services::TransferType;

REGISTER_COMPONENT(TransferConfirmationPopup, QZVPopupContentBase);

Task<> TransferConfirmationPopup::ShowAsync(std::string userName, int level, TransferType transferType,
                                            bool isOverwriteRegister)
{
    SetTitle(isOverwriteRegister ? CommonTextType::OverwriteRegisterAccount : CommonTextType::TransferAccount);
    _description->SetText(EnumText(isOverwriteRegister ? CommonTextType::OverwriteRegisterAccountConfirm
                                                       : CommonTextType::TransferAccountConfirm));
    _warning->SetActive(transferType == TransferType::Code);
    _userName->SetText(userName);
    _level->SetNumber(level);

    const auto cancel = co_await AddCancelButtonAsync();
    cancel->GetButton()->OnClick.Add(this, [this] { _taskSource.Cancel(); });

    co_await AddDangerButtonAsync(
        EnumText(isOverwriteRegister ? CommonTextType::OverwriteRegister : CommonTextType::DoTransfer),
        [this] { _taskSource.Complete(); });

    co_await ShowAsync();
}
