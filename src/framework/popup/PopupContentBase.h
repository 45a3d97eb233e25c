#pragma once

#include "engine/layout/Template.h"
#include "engine/scene/Node.h"
#include "engine/streams/Event.h"

namespace Orvel::Popup {

class ButtonElement;
class Popup;

// What one kind of dialog shows inside the common window; its layout is "Popup/Content/" + the class's name.
// It is made by PopupCreator, filled, shown, answered and hidden. Input is blocked during every step but the answer.
class PopupContentBase : public Component {
public:
    // After HideAsync, when the popup is gone: a listener needs another owner than the popup.
    Event<> OnHide;

    void Initialize(Ref<Popup> popup) { _popup = popup; }

    // Done when the window has opened.
    virtual Task<> ShowAsync();
    // Done when the window has closed and is destroyed. The content's own coroutines end with it, so what is to
    // happen afterwards belongs to its caller (see PopupAnswer); one that waits for this is an error. While it is
    // hiding, further calls wait for the same end.
    Task<> HideAsync();
    bool IsHiding() const { return _hiding.IsRunning(); }
    // For a ShowAsync that ends only when the dialog has been hidden; `opening` fills and shows it. When that fails,
    // the window goes and the error passes on. Cancelled when the dialog is swept away.
    Task<> AwaitClosingAsync(Task<> opening);

    // A click outside the window does nothing unless somebody waits for it.
    void SetOutSideInteractable(bool interactable);
    Task<> OnClickOutSideAsync();

    // Elements have the layout "Popup/Element/" + their class's name. Loading a missing one gives null; creating it
    // fails.
    template <class T> Task<Template<T>> LoadComponentAsync()
    {
        co_return Template<T>((co_await LoadElementAsync(Type::Of<T>())).Plan());
    }
    // As the last child of the parent, or of the content.
    template <class T> Task<Ref<T>> CreateComponentAsync(Ref<Node> parent = {})
    {
        co_return Instantiate(co_await LoadComponentAsync<T>(), parent.Id() ? parent : GetNode());
    }
    template <class T> Task<Ref<T>> CreateComponentToBottomAreaAsync() { return CreateComponentAsync<T>(BottomArea()); }
    Task<Ref<ButtonElement>> AddBottomButtonAsync();

protected:
    Ref<Node> BottomArea() const;

    Ref<Popup> _popup;

private:
    Task<Template<>> LoadElementAsync(Type type);
    Task<> CloseAndDestroyAsync();

    Task<> _hiding;
};

} // namespace Orvel::Popup
