#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/tasks/CancelToken.h"
#include "engine/widgets/KeyHandler.h"

// Remembers that the player has tapped anywhere on the screen, except on a button. Enter and the space bar count as
// taps.
class GachaAnimationTapDetector : public TouchArea, public IPressHandler, public IKeyHandler {
public:
    bool IsTapped() const { return _isTapped; }
    void Reset() { _isTapped = false; }
    Task<> WaitTapped(CancelToken token = {});

    // Waits until `play` has ended, and then hides the step. A tap or a cancelled token ends the wait early. If
    // `detector` is null, taps do not count.
    static Task<> PlayUntilTappedAsync(Component& step, Task<> play, Ref<GachaAnimationTapDetector> detector,
                                       CancelToken token);

    bool OnKey(KeyStroke stroke) override;

protected:
    void OnActive() override { Reset(); }
    void Update() override;

private:
    bool _isTapped = false;
};
