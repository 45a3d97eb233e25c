#include "framework/popup/PopupContentBase.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/Popup.h"
#include "framework/popup/PopupAnimationBase.h"
#include "framework/popup/PopupObserver.h"
#include "framework/popup/elements/ButtonElement.h"

REGISTER_COMPONENT(Orvel::Popup::PopupContentBase);

namespace Orvel::Popup {

Task<> PopupContentBase::ShowAsync()
{
    const auto block = InputBlockController::BlockWithUsing();
    PopupObserver::Instance().ShowPopupObserver().Emit(_popup);
    co_await _popup->PopupAnimation()->PlayPopupMotionAsync(true);
}

Task<> PopupContentBase::HideAsync()
{
    if (!_hiding.IsRunning())
        _hiding = CloseAndDestroyAsync();
    return _hiding;
}

Task<> PopupContentBase::CloseAndDestroyAsync()
{
    Event<> onHide;
    {
        const auto block = InputBlockController::BlockWithUsing();
        co_await _popup->PopupAnimation()->PlayPopupMotionAsync(false);
        PopupObserver::Instance().HidePopupObserver().Emit(_popup);
        onHide = std::move(OnHide);
        Destroy(_popup);
    }
    onHide.Invoke();
}

void PopupContentBase::SetOutSideInteractable(bool interactable)
{
    _popup->SetOutSideButtonInteractable(interactable);
}

Task<> PopupContentBase::OnClickOutSideAsync()
{
    return _popup->OnClickOutSideAsync();
}

Task<Ref<ButtonElement>> PopupContentBase::AddBottomButtonAsync()
{
    return CreateComponentToBottomAreaAsync<ButtonElement>();
}

Ref<Node> PopupContentBase::BottomArea() const
{
    return _popup->BottomButtonContainer()->GetNode();
}

Task<Template<>> PopupContentBase::LoadElementAsync(Type type)
{
    const auto block = InputBlockController::BlockWithUsing();
    co_return co_await Layouts::LoadAsync("Popup/Element/" + type.Name());
}

} // namespace Orvel::Popup
