#pragma once

#include "engine/tasks/Task.h"
#include "framework/input/InputBlockController.h"

// Makes sure that the player can answer a popup, while the code that shows it keeps other code waiting. That other code
// may have blocked the input, for example for a call to the server that cannot go on before the answer. Then the popup
// could never be answered, and both would wait for ever.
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
    // Waits until no PopupUnblocker exists and the input is free. Call it before showing something that must not cover
    // such a popup, or lie under it. The input has to be free as well, because a call to the server that blocks it may
    // still fail, or fail again after an answer, and ask the player.
    static Task<> UntilInputIsFree(Owner* owner);

private:
    void Look();

    static inline int _count = 0;

    // The popups that have been opened since this object was created, and are still there.
    std::vector<Ref<Component>> _popups;
    double _lastFree;
    std::vector<InputBlockController::ReblockObject> _othersBlocks;
    Owner _owner;
};
