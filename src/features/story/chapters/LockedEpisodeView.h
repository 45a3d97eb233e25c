#pragma once

#include "engine/text/Label.h"
#include "features/story/chapters/ChapterSelectableEpisode.h"

// Lists the unmet requirements of a locked chapter. Also says that the previous chapters must be read, even when the
// player has read them.
class LockedEpisodeView : public Component {
public:
    void SetUnlockRequirements(const ChapterSelectableEpisode& chapter, int eventPoint);

private:
    static std::string GetConditionFormattedText(const std::string& condition);

    Wired<Label> _unlockRequirements{this, "_unlockRequirements"};
};
