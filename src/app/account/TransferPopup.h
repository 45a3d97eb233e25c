#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class SNSLoginManagerBase;
class Tab;
class TitleMenuPopup;

namespace Engine {
class TextField;
}

// Moves an account to this device. The player either enters the code and password that were issued on the old device,
// or signs in with a linked service.
class TransferPopup : public QZVPopupContentBase {
public:
    // The task ends when the popup has opened. After a transfer, `menuPopup` is hidden and the title screen is loaded
    // again.
    Task<> ShowAsync(Ref<TitleMenuPopup> menuPopup);

private:
    using QZVPopupContentBase::ShowAsync;

    void SetUpInputs();
    void UpdateDecideButton();
    Task<> TransferBySignInAsync(Ref<SNSLoginManagerBase> manager);

    Wired<Tab> _tab{this, "_tab"};
    Wired<Node[]> _tabContents{this, "_tabContents"};
    Wired<TextField> _transferCodeInput{this, "_transferCodeInput"};
    Wired<TextField> _passwordInput{this, "_passwordInput"};
    Wired<Button> _signInWithAppleButton{this, "_signInWithAppleButton"};
    Wired<Button> _twitterButton{this, "_twitterButton"};

    Ref<SNSLoginManagerBase> _appleLoginManager;
    Ref<SNSLoginManagerBase> _twitterLoginManager;
    Ref<ButtonElement> _decideButton;
    Ref<TitleMenuPopup> _menuPopup;
};
