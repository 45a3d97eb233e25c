#pragma once

#include "framework/AutoCancellationTokenSource.h"
#include "ui/text/kinetic/KineticTypoAnimationBase.h"

// Plays the text animation on its node. The animation moves the characters of the label on the same node:
//
//     <Text><with><SimpleShowAnimation _startPosition="0 60"/><KineticTypoPlayer _playOnActivate="yes"/></with></Text>
class KineticTypoPlayer : public Component {
public:
    // The label is hidden during `_startDelay`. With `_isLoop`, the task only ends when it is cancelled.
    Task<> PlayAsync(CancelToken token = {});
    void ChangeTextColors(Color color) { Animation()->ChangeTextColors(color); }

protected:
    void OnActive() override;
    void OnInactive() override { _ownPlay.Cancel(); }

private:
    Ref<KineticTypo::KineticTypoAnimationBase> Animation();

    Setting<float> _durationText{this, "_durationText", 0.5f}; // in seconds, for one character
    Setting<float> _startDelay{this, "_startDelay"};
    Setting<bool> _isLoop{this, "_isLoop"};
    Setting<float> _loopInterval{this, "_loopInterval"};
    Setting<bool> _playOnActivate{this, "_playOnActivate"};
    Ref<KineticTypo::KineticTypoAnimationBase> _animation;
    Orvel::AutoCancellationTokenSource _ownPlay;
};
