#pragma once

#include "engine/tasks/Task.h"
#include "framework/input/InputBlockController.h"

// Lets the player answer a popup that would otherwise lock the game. For example, while a failed call to the server
// asks whether to try again, the code that waits for the call may still block the input. The popup could then never be
// answered, and the call would never end.
//
// As long as a PopupUnblocker exists and a popup is shown, blocks that last longer than half a second are set aside.
// Shorter ones stay, because a popup blocks the input itself while it opens. When the PopupUnblocker is destroyed, the
// blocks come back.
class PopupUnblocker {
public:
    PopupUnblocker();
    PopupUnblocker(const PopupUnblocker&) = delete;
    ~PopupUnblocker() { --_count; }

    static bool Exists() { return _count > 0; }
    // Waits until no PopupUnblocker exists and the input is free. Until then, a call to the server may be running, and
    // may ask the player a question when it fails. Call this function before showing something that would get in the
    // way of such a question.
    static Task<> UntilInputIsFree(Owner* owner);

private:
    void Look();

    static inline int _count = 0;

    // The popups that have been opened since this object was created, and have not been closed. Null for popups that
    // were destroyed without being closed.
    std::vector<Ref<Component>> _popups;
    double _lastFree;
    std::vector<InputBlockController::ReblockObject> _othersBlocks;
    Owner _owner;
};
