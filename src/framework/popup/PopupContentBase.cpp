#include "framework/popup/PopupContentBase.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/Popup.h"
#include "framework/popup/PopupAnimationBase.h"
#include "framework/popup/PopupLifetime.h"
#include "framework/popup/PopupObserver.h"
#include "framework/popup/elements/ButtonElement.h"

REGISTER_COMPONENT(Orvel::Popup::PopupContentBase);

namespace Orvel::Popup {

namespace {

Task<> OpenedThenClosedAsync(Ref<Popup> frame, Task<> opening, Task<> closed)
{
    OnExit discard([frame] { Destroy(frame); });
    // When the popup is closed early, `opening` is cancelled, and `frame` no longer exists. This is a normal end. If
    // `opening` was cancelled for another reason, `frame` still exists, and the caller is cancelled too.
    const bool hasOpened = co_await CatchCancel(std::move(opening));
    if (!hasOpened && frame)
        co_await CancelHere();
    discard.Cancel();
    co_await closed;
}

} // namespace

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

Task<> PopupContentBase::AwaitClosingAsync(Task<> opening)
{
    return OpenedThenClosedAsync(_popup, std::move(opening), OnHide.Next(Owner::Program()));
}

Task<> PopupContentBase::CloseAndDestroyAsync()
{
    Event<> onHide;
    {
        const auto block = InputBlockController::BlockWithUsing();
        co_await _popup->PopupAnimation()->PlayPopupMotionAsync(false);
        PopupObserver::Instance().HidePopupObserver().Emit(_popup);
        ReportWaitForOwnEnd(_hiding, *_popup->GetNode());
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
