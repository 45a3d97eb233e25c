#include "ui/text/kinetic/KineticTypoPlayer.h"

#include "engine/scene/Node.h"
#include "engine/tasks/Waits.h"

REGISTER_COMPONENT(KineticTypoPlayer);

Task<> KineticTypoPlayer::PlayAsync(CancelToken token)
{
    const Ref<Label> text = GetNode()->Get<Label>();
    text->SetEnabled(false);
    co_await Delay(_startDelay, token);
    SetActive(true);
    text->SetEnabled(true);

    co_await Animation()->PlayAsync(token);
    while (_isLoop) {
        // With an empty text, the animation ends immediately. So wait at least one frame, otherwise the loop would
        // never return.
        co_await (_loopInterval > 0 ? Delay(_loopInterval, token) : NextFrame(token));
        co_await Animation()->PlayAsync(token);
    }
}

void KineticTypoPlayer::OnActive()
{
    if (_playOnActivate)
        PlayAsync(_ownPlay.Token()).Forget();
}

Ref<KineticTypo::KineticTypoAnimationBase> KineticTypoPlayer::Animation()
{
    if (!_animation) {
        _animation = GetNode()->Get<KineticTypo::KineticTypoAnimationBase>();
        _animation->SetRichText(GetNode()->Get<Label>());
        _animation->SetDurationText(_durationText);
    }
    return _animation;
}
