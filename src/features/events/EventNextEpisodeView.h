#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "live/result/LiveResultAnimationPanelBase.h"

struct EpisodeMaster;
struct EventEpisodeMaster;
struct EventMaster;
namespace Engine {
class Button;
}

// Shows how many chapters of an event's story the player has unlocked, and what is still needed to unlock the next one.
// A button leads to the chapters.
class EventNextEpisodeView : public LiveResultAnimationPanelBase {
public:
    void SetData(const EventMaster* event, int points);

private:
    void ShowNext(const EventEpisodeMaster* chapter, int points);
    void ShowPreview(const EpisodeMaster* episode);

    Wired<Node> _progress{this, "_progress"};
    Wired<Node> _complete{this, "_complete"};
    Wired<Label> _completeText{this, "_completeText", Optional};
    Wired<Label> _nextEpisodeTillText{this, "_nextEpisodeTillText"};
    Wired<Label> _nextEpisodeStillNeededPoints{this, "_nextEpisodeStillNeededPoints"};
    Wired<Label> _episodeUnlockProgress{this, "_episodeUnlockProgress"};
    Wired<Label> _episodeUnlockDateTime{this, "_episodeUnlockDateTime"};
    Wired<Button> _episodeButton{this, "_episodeButton"};
    Wired<Node> _newBadge{this, "_newBadge"};
    Wired<Node> _nextEpisodeLockObj{this, "_nextEpisodeLockObj"};
    Wired<TextureImage> _nextEpisodePreview{this, "_nextEpisodePreview", Optional};
    Setting<Color> _nextEpisodeLockColor{this, "_nextEpisodeLockColor", Color::Gray};
    Wired<Label> _nextEpisodeName{this, "_nextEpisodeName", Optional};
    Wired<Node> _eventFinishedObject{this, "_eventFinishedObject", Optional};
    Subscription _press;
};
