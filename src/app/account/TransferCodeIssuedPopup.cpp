#include "app/account/TransferCodeIssuedPopup.h"

#include "engine/services/Clipboard.h"
#include "engine/text/Label.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(TransferCodeIssuedPopup, QZVPopupContentBase);
REGISTER_COMPONENT(MigrationCodeIssuedPopup, TransferCodeIssuedPopup);

Task<> TransferCodeIssuedPopup::ShowAsync(std::string transferCode, std::string password)
{
    const Wording wording = GetWording();
    SetTitle(wording.Title);
    _transferCode->SetText(transferCode);
    _password->SetText(password);

    OnPress(this, _copyCodeButton, [wording, transferCode, password] {
        Clipboard::Get().SetText(Format(wording.CopyFormat.text, transferCode, password));
        Popup(wording.CopiedTitle).ShowOkPopupAsync(wording.CopiedMessage).Forget();
    });

    co_await AddOKButtonAsync(false);
    co_await ShowAsync();
}

TransferCodeIssuedPopup::Wording TransferCodeIssuedPopup::GetWording() const
{
    return {CommonTextType::IssueTransferCodeComplete, CommonTextType::TransferCodeCopy, "確認",
            CommonTextType::TransferCodeCopyCompleted};
}

TransferCodeIssuedPopup::Wording MigrationCodeIssuedPopup::GetWording() const
{
    return {"Transfer Code Issued", "Transfer code: {0}\nPassword: {1}", "Confirm",
            "Copied the transfer code and password."};
}
