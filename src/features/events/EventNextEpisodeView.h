#pragma once

#include "engine/text/Label.h"
#include "live/result/LiveResultAnimationPanelBase.h"

struct EventEpisodeMaster;
struct EventMaster;

// How much of an event's story is open, and what the next chapter waits for.
class EventNextEpisodeView : public LiveResultAnimationPanelBase {
public:
    void SetData(const EventMaster* event, int points);

private:
    void ShowNext(const EventEpisodeMaster* chapter, int points);

    Wired<Node> _progress{this, "_progress"};
    Wired<Node> _complete{this, "_complete"};
    Wired<Label> _completeText{this, "_completeText"};
    Wired<Label> _nextEpisodeTillText{this, "_nextEpisodeTillText"};
    Wired<Label> _nextEpisodeStillNeededPoints{this, "_nextEpisodeStillNeededPoints"};
    Wired<Label> _episodeUnlockProgress{this, "_episodeUnlockProgress"};
    Wired<Label> _episodeUnlockDateTime{this, "_episodeUnlockDateTime"};
    Wired<Node> _newBadge{this, "_newBadge"};
    Wired<Node> _eventFinishedObject{this, "_eventFinishedObject", Optional};
};
