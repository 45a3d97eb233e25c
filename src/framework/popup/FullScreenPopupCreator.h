#pragma once

#include "framework/popup/FullScreenPopupContentBase.h"

#include <concepts>

namespace FullScreenPopupCreator {

// Builds a page with that content, and does not show it. Fails when one of the two layouts is missing.
Task<Ref<FullScreenPopupContentBase>> CreateAsync(Type content);

template <std::derived_from<FullScreenPopupContentBase> T> Task<Ref<T>> CreateAsync()
{
    co_return (co_await CreateAsync(Type::Of<T>())).template As<T>();
}

} // namespace FullScreenPopupCreator
