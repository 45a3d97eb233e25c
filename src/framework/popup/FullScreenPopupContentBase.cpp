#include "framework/popup/FullScreenPopupContentBase.h"

#include "framework/popup/FullScreenPopup.h"

REGISTER_COMPONENT(FullScreenPopupContentBase);

Task<> FullScreenPopupContentBase::ShowAsync(bool withCloseButton, std::optional<float> lineShrinkLength)
{
    return _popup->ShowAsync(withCloseButton, lineShrinkLength);
}

Task<> FullScreenPopupContentBase::HideAsync()
{
    return _popup->HideAsync();
}

void FullScreenPopupContentBase::SetTitle(PopupText title)
{
    _popup->SetTitle(title.text);
}

void FullScreenPopupContentBase::SetTitleActive(bool isActive)
{
    _popup->SetTitleActive(isActive);
}
