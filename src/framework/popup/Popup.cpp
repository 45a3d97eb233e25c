#include "framework/popup/Popup.h"

#include "engine/widgets/Button.h"
#include "framework/popup/PopupContentBase.h"

REGISTER_COMPONENT(Orvel::Popup::Popup);

namespace Orvel::Popup {

void Popup::SetContent(Ref<PopupContentBase> content)
{
    content->Initialize(this);
    content->GetNode()->SetParent(_contentContainer);
}

void Popup::SetOutSideButtonInteractable(bool interactable)
{
    _outSideButton->SetInteractable(interactable);
}

Task<> Popup::OnClickOutSideAsync()
{
    return _outSideButton->NextClick();
}

} // namespace Orvel::Popup
