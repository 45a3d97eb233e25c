#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// A dialog of nothing but the elements that are added to it, from the top down.
class SimplePopup : public QZVPopupContentBase {
public:
    template <class T> Task<Ref<T>> AddComponentAsync() { return CreateComponentAsync<T>(GetNode()); }
    // A text that is too long for the window scrolls.
    Task<> AddTextAsync(PopupText message);
};
