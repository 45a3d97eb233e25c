#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

struct MapObjectMaster;

// Lets the film on the map be seen through its window, and offers where it leads.
class MapMoviePopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;
    // Those of the film that is running take the place of the former one's.
    Task<> SetButtonsAsync(const MapObjectMaster* movie);

private:
    std::vector<Ref<Button>> _linkButtons;
    int _latestRequest = 0;
};
