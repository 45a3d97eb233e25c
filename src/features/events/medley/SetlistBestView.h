#pragma once

#include "engine/text/Label.h"
#include "shared/services/EventRecords.h"

// Shows the player's best score in a set list, and the player's rank in the ranking of this set list. If the player has
// not played the set list yet, shows a text that says so.
class SetlistBestView : public Component {
public:
    void SetData(const std::optional<Shared::Objects::EventRank>& rank);

private:
    Wired<Label> _highScore{this, "_highScore"};
    Wired<Label> _rank{this, "_rank"};
    Wired<Label> _rankOrdinal{this, "_rankOrdinal"};
    Wired<Node> _playObject{this, "_playObject"};
    Wired<Node> _noPlayObject{this, "_noPlayObject"};
};
