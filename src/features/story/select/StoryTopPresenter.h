#pragma once

#include "app/header/StandardSceneBase.h"

namespace Engine {
class Button;
}

// The first screen of the stories. From here, the player goes on to the stories of the bands, of past events, or of the
// R2X festivals.
class StoryTopPresenter : public StandardSceneBase {
public:
    Task<> InitializeAsync() override;
    Task<> FinishOpenAsync() override;

    // Whether any story of a band or an event has an episode that the player can read and has not read yet.
    static bool HasNewEpisode();

private:
    Wired<Button> _eventStoryButton{this, "_eventStoryButton"};
    Wired<Node> _eventStoryNewBadge{this, "_eventStoryNewBadge"};
    Wired<Button[]> _r2xfesStoryButton{this, "_r2xfesStoryButton"};
    Wired<Node[]> _r2xfesStoryNewBadge{this, "_r2xfesStoryNewBadge"};
    Wired<Button[]> _unitStoryButton{this, "_unitStoryButton"}; // by season, beginning with season 1
    Wired<Node[]> _unitStoryNewBadge{this, "_unitStoryNewBadge"};
};
