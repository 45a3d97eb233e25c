#pragma once

#include "engine/widgets/Button.h"

// A button for holders of the live pass. To all others it shows a lock, and tells of the pass.
class NeedLivePassButton : public Component {
public:
    // Once for each visit of its screen. Without an action it only shows the lock.
    Task<> InitializeAsync(std::function<void()> onClick = {});
    void SetInteractable(bool isInteractable) { _button->SetInteractable(isInteractable); }
    bool HasLivePass() const { return _hasLivePass; }

private:
    Wired<Button> _button{this, "_button"};
    Wired<Node> _lockObject{this, "_lockObject"};
    bool _hasLivePass = false;
};
