#pragma once

#include "framework/popup/PopupContentBase.h"

// Hides a dialog once it has been answered, and gives the answer when it is gone. A coroutine of the dialog itself
// cannot do that, for it ends with the dialog.
template <class T> Task<T> HideWhenAnsweredAsync(Ref<Orvel::Popup::PopupContentBase> popup, Task<T> asking)
{
    T answer = co_await asking;
    co_await popup->HideAsync();
    co_return answer;
}
