#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Label;
}

// Shows a long text that can be scrolled, such as the terms of service. The document for a `contentPath` is the file
// "ondemand/documents/" + contentPath + ".txt".
class LongTextPopup : public QZVPopupContentBase {
public:
    // The task ends when the popup has opened.
    Task<> ShowAsync(PopupText title, std::string content);
    // Opens the popup while the document is still loading. The task ends when the document is shown. When the document
    // cannot be loaded, the task fails and the popup stays open without a text.
    Task<> ShowFileAsync(PopupText title, std::string contentPath);

    // Whenever `trigger` is raised, a sound is played and the document opens.
    static void SetFileTrigger(Event<>& trigger, PopupText title, std::string contentPath);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(PopupText title);

    Wired<Label> _text{this, "_text"};
};
