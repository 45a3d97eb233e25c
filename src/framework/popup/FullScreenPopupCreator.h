#pragma once

#include "framework/popup/FullScreenPopupContentBase.h"

#include <concepts>

namespace FullScreenPopupCreator {

// Builds a full-screen page with a content of this type, but does not show it yet. Throws when the layout of the frame
// or of the content is missing.
Task<Ref<FullScreenPopupContentBase>> CreateAsync(Type content);

template <std::derived_from<FullScreenPopupContentBase> T> Task<Ref<T>> CreateAsync()
{
    co_return (co_await CreateAsync(Type::Of<T>())).template As<T>();
}

} // namespace FullScreenPopupCreator
