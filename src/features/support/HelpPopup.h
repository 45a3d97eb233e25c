#pragma once

#include "framework/popup/FullScreenPopupCreator.h"

class ArticleBrowser;

// The manual, from the help tables. It needs no login.
class HelpPopup : public FullScreenPopupContentBase {
public:
    // Done when it is filled and has begun to open.
    Task<> ShowAsync();

private:
    using FullScreenPopupContentBase::ShowAsync;

    Wired<ArticleBrowser> _browser{this, "_browser"};
};
