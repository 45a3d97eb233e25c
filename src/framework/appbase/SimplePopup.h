#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// A dialog that is empty at first. Elements are added to it from top to bottom.
class SimplePopup : public QZVPopupContentBase {
public:
    template <class T> Task<Ref<T>> AddComponentAsync() { return CreateComponentAsync<T>(GetNode()); }
    // If the text is too long for the window, it can be scrolled.
    Task<> AddTextAsync(PopupText message);
};
