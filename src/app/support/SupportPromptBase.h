#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class TextLinkNotifier;

namespace Engine {
class Toggle;
}

// The base of the popups that open the web form of the support. The player has to accept the privacy policy first.
class SupportPromptBase : public QZVPopupContentBase {
protected:
    // The task ends when the popup has opened.
    Task<> ShowPromptAsync(CommonTextType title);

private:
    Wired<TextLinkNotifier> _privacyPolicy{this, "_privacyPolicy"};
    Wired<Toggle> _privacyPolicyToggle{this, "_privacyPolicyToggle"};
};
