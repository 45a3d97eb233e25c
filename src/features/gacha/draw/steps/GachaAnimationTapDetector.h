#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/tasks/CancelToken.h"
#include "engine/widgets/KeyHandler.h"

// Remembers a tap anywhere on the screen, whatever lies there, buttons aside. Enter and the space bar count as one.
class GachaAnimationTapDetector : public TouchArea, public IPressHandler, public IKeyHandler {
public:
    bool IsTapped() const { return _isTapped; }
    void Reset() { _isTapped = false; }
    Task<> WaitTapped(CancelToken token = {});

    // Shows the node of a step until what it plays has ended, until a tap, or until the token is cancelled.
    // `detector` may be null.
    static Task<> PlayUntilTappedAsync(Component& step, Task<> play, Ref<GachaAnimationTapDetector> detector,
                                       CancelToken token);

    bool OnKey(KeyStroke stroke) override;

protected:
    void OnActive() override { Reset(); }
    void Update() override;

private:
    bool _isTapped = false;
};
