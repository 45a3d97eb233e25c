#include "app/support/ContactPopup.h"

#include "engine/text/Label.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(ContactPopup, SupportPromptBase);

Task<> ContactPopup::ShowAsync(std::string subject)
{
    _subject->GetNode()->Parent()->SetActive(!subject.empty());
    _subject->SetText(subject);
    return ShowPromptAsync(CommonTextType::ContactMailTitle);
}

Task<> ContactPopup::ShowAsync()
{
    return ShowAsync(GetText(CommonTextType::ContactMailSubject));
}
