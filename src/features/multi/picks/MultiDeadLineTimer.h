#pragma once

#include "engine/streams/Subject.h"
#include "engine/text/Label.h"

// Counts the seconds down to a deadline, and sounds during the last five.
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
    Subject<> _onTimerComplete;
    bool _isComplete = false;
};
