#pragma once

#include "engine/streams/Subject.h"
#include "engine/text/Label.h"

namespace Engine {
class ClipPlayer;
}

// Counts the seconds down to a deadline, and during the last five gives an alarm to be heard and to be seen.
class MultiDeadLineTimer : public Component {
public:
    // By the server's clock.
    void Initialize(Date deadline);
    // Once, when the deadline is reached.
    const Stream<>& OnTimerComplete() const { return _onTimerComplete; }
    bool IsComplete() const { return _isComplete; }

private:
    void Show(int seconds);

    Wired<Label> _timerText{this, "_timerText"};
    Wired<ClipPlayer> _alarm{this, "_alarm"};
    Subject<> _onTimerComplete;
    bool _isComplete = false;
};
