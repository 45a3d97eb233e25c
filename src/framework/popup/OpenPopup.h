#pragma once

#include "framework/popup/FullScreenPopupCreator.h"
#include "framework/popup/PopupCreator.h"
#include "framework/popup/PopupLifetime.h"

// Creates a dialog or a full-screen page of type T, calls its ShowAsync with these arguments, and returns the result.
//
//     const int count = co_await OpenPopupAsync<CountPopup>(most);
template <class T, class... Arguments>
auto OpenPopupAsync(Arguments... arguments) -> decltype(std::declval<T&>().ShowAsync(std::move(arguments)...))
{
    Ref<T> popup;
    if constexpr (std::derived_from<T, FullScreenPopupContentBase>)
        popup = co_await FullScreenPopupCreator::CreateAsync<T>();
    else
        popup = co_await Orvel::Popup::PopupCreator::CreateAsync<T>();
    if (!popup)
        throw std::runtime_error("There is no layout Popup/Content/" + Type::Of<T>().Name());
    const OnExit discard([popup] { DiscardUnlessShown(popup); });
    co_return co_await popup->ShowAsync(std::move(arguments)...);
}
