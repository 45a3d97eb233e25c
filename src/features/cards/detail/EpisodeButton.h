#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

// Opens a card's episode. Icons show whether the episode is locked, and whether it still has a reward for the player.
class EpisodeButton : public Component {
public:
    Event<>& OnPlayClick() { return _playButton->OnClick; }

    void SetTitle(std::string_view title);
    void SetLockedIconActive(bool isActive) { _lockedIcon->SetActive(isActive); }
    void SetAchieveIconActive(bool isActive) { _achieveIcon->SetActive(isActive); }

private:
    Wired<Label> _title{this, "_title"};
    Wired<Node> _achieveIcon{this, "_achieveIcon"};
    Wired<Node> _lockedIcon{this, "_lockedIcon"};
    Wired<Button> _playButton{this, "_playButton"};
};
