#pragma once

#include "framework/popup/PopupContentBase.h"

#include <concepts>

namespace Orvel::Popup::PopupCreator {

// Builds a dialog with a content of this type, but does not show it yet. Null when the layout of the window or of the
// content is missing.
Task<Ref<PopupContentBase>> CreateAsync(Type content);

template <std::derived_from<PopupContentBase> T> Task<Ref<T>> CreateAsync()
{
    co_return (co_await CreateAsync(Type::Of<T>())).template As<T>();
}

} // namespace Orvel::Popup::PopupCreator
