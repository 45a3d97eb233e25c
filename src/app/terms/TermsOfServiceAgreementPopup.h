#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Toggle;
}

class TextLinkNotifier;

// Asks the player to accept the terms of service, before the first login.
class TermsOfServiceAgreementPopup : public QZVPopupContentBase {
public:
    // Returns true if the player accepts the terms, or has already accepted them.
    static Task<bool> ConfirmAsync();

private:
    Task<bool> ConfirmInternalAsync();

    Wired<TextLinkNotifier> _linkedText{this, "_linkedText"};
    Wired<Toggle> _toggle{this, "_toggle"};
    Setting<std::string> _title{this, "_title"};
};
