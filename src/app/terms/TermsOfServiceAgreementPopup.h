#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Toggle;
}

class TextLinkNotifier;

// Asks for the player's consent before the first login.
class TermsOfServiceAgreementPopup : public QZVPopupContentBase {
public:
    // True when the terms are accepted, be it now or at an earlier start.
    static Task<bool> ConfirmAsync();

private:
    Task<bool> ConfirmInternalAsync();

    Wired<TextLinkNotifier> _linkedText{this, "_linkedText"};
    Wired<Toggle> _toggle{this, "_toggle"};
    Setting<std::string> _title{this, "_title"};
};
