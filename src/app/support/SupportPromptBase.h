#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class TextLinkNotifier;

namespace Engine {
class Toggle;
}

// The base of the popups that lead to the support's web form. The player has to agree to the privacy policy first.
class SupportPromptBase : public QZVPopupContentBase {
protected:
    // The task completes once the popup has opened.
    Task<> ShowPromptAsync(CommonTextType title);

private:
    Wired<TextLinkNotifier> _privacyPolicy{this, "_privacyPolicy"};
    Wired<Toggle> _privacyPolicyToggle{this, "_privacyPolicyToggle"};
};
