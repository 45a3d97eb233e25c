#pragma once

#include "framework/popup/FullScreenPopupCreator.h"

class ArticleBrowser;

// The server's topics and its answers to frequent questions, and the way to write to the team.
class SupportPopup : public FullScreenPopupContentBase {
public:
    // Opens while they are fetched, and is done when they are shown. When that fails, it stays empty.
    Task<> ShowAsync();

private:
    using FullScreenPopupContentBase::ShowAsync;

    Wired<ArticleBrowser> _browser{this, "_browser"};
};
