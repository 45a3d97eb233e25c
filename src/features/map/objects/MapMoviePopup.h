#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

struct MapObjectMaster;

// Opens when the player taps a film on the map. Its window is transparent, so that the film can be seen through it, and
// its buttons open the film's links.
class MapMoviePopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;
    // Replaces the link buttons with those of the film that is playing now.
    Task<> SetButtonsAsync(const MapObjectMaster* movie);

private:
    std::vector<Ref<Button>> _linkButtons;
    int _latestRequest = 0;
};
