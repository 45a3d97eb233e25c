#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class MusicsPresentInfoListView;

// Tells the player about many songs that they have been given at once.
class MusicsPresentInfoPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has closed.
    Task<> ShowAsync(std::vector<int> musicIds) { return AwaitClosingAsync(OpenAsync(std::move(musicIds))); }

private:
    Task<> OpenAsync(std::vector<int> musicIds);

    Wired<MusicsPresentInfoListView> _listView{this, "_listView"};
};
