#pragma once

#include "framework/popup/PopupContentBase.h"

// Holds the player's answer to a dialog, and returns it to the caller once the window has closed. When the dialog is
// closed without an answer, with its cancel button or the back key, the answer is T(). When it is destroyed instead,
// for example because its screen is left, the waiting caller is cancelled.
//
//     Task<int> CountPopup::ShowAsync(int most) { return _answer.WhenClosedAsync(OpenAsync(most)); }
//
//     Task<> CountPopup::OpenAsync(int most)
//     {
//         co_await AddCancelButtonAsync();
//         co_await AddButtonAsync("決定", [this] { _answer.Give(_spinner->IntValue()); });
//         co_await QZVPopupContentBase::ShowAsync();
//     }
//
//     PopupAnswer<int> _answer{this};
template <class T> class PopupAnswer {
public:
    explicit PopupAnswer(Orvel::Popup::PopupContentBase* popup) : _popup(*popup) {}

    // Waits until the dialog has closed, and returns the answer. `opening` fills and shows the dialog. When `opening`
    // fails, the window is destroyed and the caller gets the error.
    Task<T> WhenClosedAsync(Task<> opening) { return WaitAsync(_popup.AwaitClosingAsync(std::move(opening)), _value); }

    void Give(T answer)
    {
        *_value = std::move(answer);
        _popup.HideAsync().Forget();
    }

private:
    // Returns the answer after the dialog and its PopupAnswer have been destroyed. So this function is static, and has
    // a reference of its own to the value.
    static Task<T> WaitAsync(Task<> closing, std::shared_ptr<T> value)
    {
        co_await closing;
        co_return std::move(*value);
    }

    Orvel::Popup::PopupContentBase& _popup;
    std::shared_ptr<T> _value = std::make_shared<T>();
};
