#include "ui/text/CountingSound.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/app/Application.h"

// The sound that plays while numbers on the screen count up. It pauses while the window does not have the focus,
// because the numbers do not change during this time.
class CountingSound::Ticking : public Owner {
public:
    Ticking() : _playback(SoundPlayer::SE().Play(OutgameSE::ValueChange, true))
    {
        _playback.Pause(!Application::HasFocus());
        Application::OnFocus.Add(this, [this](bool hasFocus) { _playback.Pause(!hasFocus); });
    }
    ~Ticking() override { _playback.Stop(); }

private:
    Playback _playback;
};

CountingSound::CountingSound()
{
    static std::weak_ptr<Ticking> current;
    _ticking = current.lock();
    if (!_ticking)
        current = _ticking = std::make_shared<Ticking>();
}
