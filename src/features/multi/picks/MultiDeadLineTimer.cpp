#include "features/multi/picks/MultiDeadLineTimer.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/motion/ClipPlayer.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(MultiDeadLineTimer);

void MultiDeadLineTimer::Initialize(Date deadline)
{
    const auto secondsLeft = [deadline] {
        return static_cast<int>(std::ceil((deadline - DateTimeHelper::Now()).TotalSeconds()));
    };
    Watch(this, secondsLeft).Subscribe(this, [this](int seconds) { Show(seconds); });
}

void MultiDeadLineTimer::Show(int seconds)
{
    constexpr int AlertSeconds = 5;
    if (_isComplete)
        return;
    _timerText->SetNumber(std::max(seconds, 0));
    if (seconds < 1) {
        _isComplete = true;
        _onTimerComplete.Emit();
    } else if (seconds <= AlertSeconds) {
        SoundPlayer::SE().Play(OutgameSE::CountdownAlart);
        _alarm->Play();
    }
}
