#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class SNSLoginManagerBase;
class Tab;
class TitleMenuPopup;

namespace Engine {
class TextField;
}

// Brings an account to this device: by the code and password that were issued on the old one, or by signing in.
class TransferPopup : public QZVPopupContentBase {
public:
    // Done when it has opened. The menu is hidden after a transfer, and the title starts again.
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
