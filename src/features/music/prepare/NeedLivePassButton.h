#pragma once

#include "engine/widgets/Button.h"

// A button that works only for players with the live pass. For all others it shows a lock, and pressing it opens a
// popup about the pass.
class NeedLivePassButton : public Component {
public:
    // Call it once each time the screen is opened. Without `onClick`, the button does nothing for players with the live
    // pass.
    Task<> InitializeAsync(std::function<void()> onClick = {});
    void SetInteractable(bool isInteractable) { _button->SetInteractable(isInteractable); }
    bool HasLivePass() const { return _hasLivePass; }

private:
    Wired<Button> _button{this, "_button"};
    Wired<Node> _lockObject{this, "_lockObject"};
    bool _hasLivePass = false;
};
