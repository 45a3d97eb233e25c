#pragma once

#include "engine/streams/Subject.h"
#include "engine/text/Label.h"

namespace Engine {
class ClipPlayer;
}

// Counts down the seconds to a deadline. During the last five, there is an alarm with a sound and an animation.
class MultiDeadLineTimer : public Component {
public:
    // `deadline` is a time of the server's clock.
    void Initialize(Date deadline);
    // Emitted once, when the deadline is reached.
    const Stream<>& OnTimerComplete() const { return _onTimerComplete; }
    bool IsComplete() const { return _isComplete; }

private:
    void Show(int seconds);

    Wired<Label> _timerText{this, "_timerText"};
    Wired<ClipPlayer> _alarm{this, "_alarm"};
    Subject<> _onTimerComplete;
    bool _isComplete = false;
};
