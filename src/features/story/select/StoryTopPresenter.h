#pragma once

#include "app/header/StandardSceneBase.h"

namespace Engine {
class Button;
}

// The way into the stories: those of the bands, those of past events, and those of the feasts.
class StoryTopPresenter : public StandardSceneBase {
public:
    Task<> InitializeAsync() override;
    Task<> FinishOpenAsync() override;

    // Whether there is anything to read that the player has not read yet, among the bands' and the events' stories.
    static bool HasNewEpisode();

private:
    Wired<Button> _eventStoryButton{this, "_eventStoryButton"};
    Wired<Node> _eventStoryNewBadge{this, "_eventStoryNewBadge"};
    Wired<Button[]> _r2xfesStoryButton{this, "_r2xfesStoryButton"};
    Wired<Node[]> _r2xfesStoryNewBadge{this, "_r2xfesStoryNewBadge"};
    Wired<Button[]> _unitStoryButton{this, "_unitStoryButton"}; // by season
    Wired<Node[]> _unitStoryNewBadge{this, "_unitStoryNewBadge"};
};
