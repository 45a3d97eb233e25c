#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class MusicsPresentInfoListView;

// Tells of many songs that have arrived together.
class MusicsPresentInfoPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has closed.
    Task<> ShowAsync(std::vector<int> musicIds) { return AwaitClosingAsync(OpenAsync(std::move(musicIds))); }

private:
    Task<> OpenAsync(std::vector<int> musicIds);

    Wired<MusicsPresentInfoListView> _listView{this, "_listView"};
};
