#pragma once

#include "engine/layout/Template.h"
#include "engine/scene/Node.h"
#include "engine/streams/Event.h"

namespace Orvel::Popup {

class ButtonElement;
class Popup;

// The base of the contents of dialogs. The window around the content is a Popup, which looks the same for all dialogs.
// The layout of a content is "Popup/Content/" followed by the name of its class. PopupCreator builds the dialog, the
// caller fills and shows it, and the player answers. Input is blocked except while the player can answer.
class PopupContentBase : public Component {
public:
    // Raised after HideAsync has destroyed the popup. A listener that is owned by the popup would be gone by then, so
    // give it another owner.
    Event<> OnHide;

    void Initialize(Ref<Popup> popup) { _popup = popup; }

    // Ends when the window has opened.
    virtual Task<> ShowAsync();
    // The task ends when the window has closed and is destroyed. Further calls while the window closes return the same
    // task.
    //
    // Coroutines of the content must not await this task. They end together with the window, so the code after the
    // `co_await` would never run. If one awaits it, an error is logged. To do something after the closing, see
    // PopupAnswer.
    Task<> HideAsync();
    bool IsHiding() const { return _hiding.IsRunning(); }
    // Runs `opening`, which fills and shows the dialog, and then waits until the dialog has been hidden. Use it for a
    // ShowAsync that returns only when the player has finished. When `opening` fails, the window is destroyed and the
    // error is passed on. When the dialog is destroyed without being hidden, for example because its screen is left,
    // the task is cancelled.
    Task<> AwaitClosingAsync(Task<> opening);

    // OnClickOutSideAsync() waits for the next click outside the window. SetOutSideInteractable() sets whether such
    // clicks are noticed.
    void SetOutSideInteractable(bool interactable);
    Task<> OnClickOutSideAsync();

    // The layout of an element is "Popup/Element/" followed by the name of its class. When it is missing,
    // LoadComponentAsync returns an empty template, and CreateComponentAsync throws.
    template <class T> Task<Template<T>> LoadComponentAsync()
    {
        co_return Template<T>((co_await LoadElementAsync(Type::Of<T>())).Plan());
    }
    // Creates an element of the class T as the last child of `parent`, or of this content when no parent is given.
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
