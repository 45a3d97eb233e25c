#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/widgets/Button.h"

// The buttons of the score page, except the one that leads to the next page: goals, the other members' scores, sharing,
// and saving the medley. They appear when the page's animations are over.
class LiveResultScoreButtonsView : public Component {
public:
    Ref<Button> AchieveButton() const { return _achieveButton; }
    Ref<Button> MultiScoreButton() const { return _multiScoreButton; }
    Ref<Button> ShareButton() const { return _shareButton; }
    Ref<Button> SaveMedleyButton() const { return _saveMedleyButton; }

    Task<> ShowAsync();

private:
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
    Wired<Button> _achieveButton{this, "_achieveButton"};
    Wired<Button> _multiScoreButton{this, "_multiScoreButton"};
    Wired<Button> _shareButton{this, "_shareButton"};
    Wired<Button> _saveMedleyButton{this, "_saveMedleyButton"};
};
