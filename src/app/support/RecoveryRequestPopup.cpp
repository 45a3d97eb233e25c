#include "app/support/RecoveryRequestPopup.h"

REGISTER_COMPONENT(RecoveryRequestPopup, SupportPromptBase);

Task<> RecoveryRequestPopup::ShowAsync()
{
    return ShowPromptAsync(CommonTextType::RecoveryMailTitle);
}
