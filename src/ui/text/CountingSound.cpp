#include "ui/text/CountingSound.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/app/Application.h"

CountingSound::CountingSound() : _ticking(SoundPlayer::SE().Play(OutgameSE::ValueChange, true))
{
    _ticking.Pause(!Application::HasFocus());
    Application::OnFocus.Add(this, [this](bool hasFocus) { _ticking.Pause(!hasFocus); });
}
