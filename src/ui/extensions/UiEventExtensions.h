#pragma once

#include "engine/streams/Event.h"
#include "framework/popup/PopupCreator.h"

// Lets a button lead somewhere:
//
//     UiEventExtensions::SetShowPopup<TitleMenuPopup>(SoundExtensions::AddSE(_menuButton->OnClick));
class UiEventExtensions {
public:
    template <class T> using ShowTask = std::function<Task<>(Ref<T>)>;

    // Each time, a new popup is made and given to `showTask`; without one it is simply shown.
    template <class T> static void SetShowPopup(Event<>& event, ShowTask<T> showTask = {})
    {
        event.Add(Owner::Program(), [showTask = std::move(showTask)] { ShowPopupAsync<T>(showTask).Forget(); });
    }

private:
    template <class T> static Task<> ShowPopupAsync(ShowTask<T> showTask)
    {
        const Ref<T> popup = co_await Orvel::Popup::PopupCreator::CreateAsync<T>();
        if (showTask)
            co_await showTask(popup);
        else
            co_await static_cast<Orvel::Popup::PopupContentBase&>(*popup).ShowAsync();
    }
};
