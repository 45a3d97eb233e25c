#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Label;
}

// A text to scroll through, such as the terms of service. Documents are "ondemand/documents/" + path + ".txt".
class LongTextPopup : public QZVPopupContentBase {
public:
    // Done when it has opened.
    Task<> ShowAsync(PopupText title, std::string content);
    // Opens while the document loads, and is done when that is shown. When it cannot be had, the popup stays, empty.
    Task<> ShowFileAsync(PopupText title, std::string contentPath);

    // Each firing of the trigger sounds and opens the document.
    static void SetFileTrigger(Event<>& trigger, PopupText title, std::string contentPath);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(PopupText title);

    Wired<Label> _text{this, "_text"};
};
