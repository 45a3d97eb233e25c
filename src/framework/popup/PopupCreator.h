#pragma once

#include "framework/popup/PopupContentBase.h"

#include <concepts>

namespace Orvel::Popup::PopupCreator {

// Builds a window with that content, and does not show it. Null when one of the two layouts is missing.
Task<Ref<PopupContentBase>> CreateAsync(Type content);

template <std::derived_from<PopupContentBase> T> Task<Ref<T>> CreateAsync()
{
    co_return (co_await CreateAsync(Type::Of<T>())).template As<T>();
}

} // namespace Orvel::Popup::PopupCreator
