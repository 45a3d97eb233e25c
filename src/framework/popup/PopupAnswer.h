#pragma once

#include "framework/popup/PopupContentBase.h"

// How a dialog answers whoever has opened it: the answer arrives when the window has closed. A dialog that closes
// without one, as by its cancel button or the back key, answers T(); one that is swept away cancels its caller.
//
//     Task<int> CountPopup::ShowAsync(int most) { return _answer.AfterAsync(OpenAsync(most)); }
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

    // `opening` fills and shows the dialog. When it fails, the window goes and the caller gets the error.
    Task<T> AfterAsync(Task<> opening) { return WaitAsync(_popup.AwaitClosingAsync(std::move(opening)), _value); }

    // Closes the dialog with this answer.
    void Give(T answer)
    {
        *_value = std::move(answer);
        _popup.HideAsync().Forget();
    }

private:
    // Not a coroutine of the dialog, for those end with it.
    static Task<T> WaitAsync(Task<> closing, std::shared_ptr<T> value)
    {
        co_await closing;
        co_return std::move(*value);
    }

    Orvel::Popup::PopupContentBase& _popup;
    std::shared_ptr<T> _value = std::make_shared<T>();
};
