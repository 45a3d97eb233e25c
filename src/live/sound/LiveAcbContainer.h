#pragma once

#include "engine/audio/sheet/CueSheet.h"
#include "shared/objects/LiveSE.h"

// Holds the cue sheets of the hit sounds that the player has chosen, loaded and ready to play.
class LiveAcbContainer {
public:
    // Downloads the sheets that are not yet on the device.
    static Task<> DownloadAsync();

    // `nonePath` is the name of a cue sheet for the category None. When it is empty, this category is silent.
    explicit LiveAcbContainer(std::string_view nonePath = {});
    LiveAcbContainer(const LiveAcbContainer&) = delete;

    // Null when the sheet is missing or damaged. Hits of this category are then silent.
    std::shared_ptr<const CueSheet> Item(LiveSECategory category) const;

private:
    void Open(LiveSECategory category, std::string name);

    std::map<LiveSECategory, std::shared_ptr<const CueSheet>> _acbs;
};
