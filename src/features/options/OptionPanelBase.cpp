#include "features/options/OptionPanelBase.h"

#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(OptionPanelBase);

void OptionPanelBase::SetInfoButton(Ref<Button> button, CommonTextType textType)
{
    button->OnClick.RemoveAll();
    OnPress(this, button,
            [textType] { return Popup(CommonTextType::Help).ShowOkPopupAsync(textType, CommonTextType::Close); });
}

void OptionPanelBase::ShowChoice(const std::vector<Ref<Toggle>>& toggles, int index)
{
    ToggleExtensions::ResetTogglesWithoutNotify(toggles, index >= 0 && index < std::ssize(toggles) ? index : 0);
}
