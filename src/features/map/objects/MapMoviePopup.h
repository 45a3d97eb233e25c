#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

struct MapObjectMaster;

// Opens when the player taps a movie on the map. The movie stays visible, because the window of the popup is
// transparent. The buttons open the links of the movie.
class MapMoviePopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;
    // Replaces the link buttons with those of `movie`.
    Task<> SetButtonsAsync(const MapObjectMaster* movie);

private:
    std::vector<Ref<Button>> _linkButtons;
    int _latestRequest = 0;
};
