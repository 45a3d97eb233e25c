#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class TextLinkNotifier;

namespace Engine {
class Toggle;
}

// A prompt that leads to the support's web form, once the player has agreed to the privacy policy.
class SupportPromptBase : public QZVPopupContentBase {
protected:
    // Done when it has opened.
    Task<> ShowPromptAsync(CommonTextType title);

private:
    Wired<TextLinkNotifier> _privacyPolicy{this, "_privacyPolicy"};
    Wired<Toggle> _privacyPolicyToggle{this, "_privacyPolicyToggle"};
};
