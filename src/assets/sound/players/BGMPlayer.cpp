#include "assets/sound/players/BGMPlayer.h"

#include "assets/sound/players/RodArudizu.h"
#include "engine/app/Frame.h"
#include "engine/audio/sheet/CueSheet.h"

namespace Orvel::Sound {

BGMPlayer::BGMPlayer()
{
    SetFadeTime(0);
}

bool BGMPlayer::Play(std::string cueSheetName, int cueId, std::uint64_t encryptKey)
{
    return Play(CueInfo{std::move(cueSheetName), cueId, encryptKey});
}

bool BGMPlayer::Play(CueInfo cueInfo)
{
    const bool isCurrent = cueInfo.SheetName == _currentCue.SheetName && cueInfo.Id == _currentCue.Id;
    if (cueInfo.SheetName.empty() || (isCurrent && GetStatus() != AudioPlayerStatus::Stop))
        return false;

    const auto sheet = RodArudizu::GetOrAddAcb(cueInfo.SheetName, cueInfo.EncryptKey);
    const auto cue = sheet ? sheet->Find(cueInfo.Id) : nullptr;
    if (!cue)
        return false;

    if (sheet != _sheet)
        _previousSheet = std::exchange(_sheet, sheet);
    _currentCue = std::move(cueInfo);

    _loopDisposable.End();
    if (!cue->IsEndless()) {
        const int periodMs = cue->LengthMs - _fadeTime;
        _loopDisposable = Frame::Hook(FrameStep::Tweens, this, [this, periodMs] { LoopWhenDue(periodMs); });
    }
    _player.SetCue(sheet, _currentCue.Id);
    _playback = _player.Start();
    return true;
}

void BGMPlayer::Stop()
{
    _loopDisposable.End();
    _player.Stop();
}

void BGMPlayer::SetFadeTime(int milliseconds)
{
    _fadeTime = milliseconds;
    _player.SetFader(milliseconds, milliseconds);
}

void BGMPlayer::Dispose()
{
    _player.SetFader(0, 0);
    Stop();
    SetFadeTime(_fadeTime);
}

// Starts the piece again when it is about to end. Watches the position of the music and not a timer, because a timer
// would go on while the music is paused.
void BGMPlayer::LoopWhenDue(int periodMs)
{
    const bool hasRoomToFade = periodMs > 0;
    const bool isDue = GetStatus() == AudioPlayerStatus::PlayEnd
                       || (hasRoomToFade && !_playback.IsFinished() && _playback.PositionMs() >= periodMs);
    if (!isDue)
        return;

    if (!hasRoomToFade)
        _player.SetFader(0, 0);
    _playback = _player.Start();
    SetFadeTime(_fadeTime);
}

} // namespace Orvel::Sound
