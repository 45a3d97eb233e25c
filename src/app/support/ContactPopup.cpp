#include "app/support/ContactPopup.h"

REGISTER_COMPONENT(ContactPopup, SupportPromptBase);

Task<> ContactPopup::ShowAsync(std::string /*subject*/)
{
    return ShowAsync();
}

Task<> ContactPopup::ShowAsync()
{
    return ShowPromptAsync(CommonTextType::ContactMailTitle);
}
