#pragma once

#include "engine/audio/sheet/CueSheet.h"
#include "shared/objects/LiveSE.h"

// The sheets of the hit sounds that the player has chosen, open and ready to play for as long as it lives.
class LiveAcbContainer {
public:
    // Fetches those that are not on the device.
    static Task<> DownloadAsync();

    // The sheet of that name stands for the category None.
    explicit LiveAcbContainer(std::string_view nonePath = {});
    LiveAcbContainer(const LiveAcbContainer&) = delete;

    // Null when the sheet is missing or damaged: those hits are silent.
    std::shared_ptr<const CueSheet> Item(LiveSECategory category) const;

private:
    void Open(LiveSECategory category, std::string name);

    std::map<LiveSECategory, std::shared_ptr<const CueSheet>> _acbs;
};
