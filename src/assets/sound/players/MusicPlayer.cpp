#include "assets/sound/players/MusicPlayer.h"

#include "assets/sound/players/RodArudizu.h"
#include "engine/app/Frame.h"
#include "engine/audio/sheet/CueSheet.h"

namespace Orvel::Sound {

Task<> MusicPlayer::Play(std::string_view cueSheetName, int cueId, float startTime, std::uint64_t encryptKey)
{
    const auto sheet = RodArudizu::GetOrAddAcb(cueSheetName, encryptKey);
    const auto cue = sheet ? sheet->Find(cueId) : nullptr;
    Time = 0;
    _length = cue ? static_cast<float>(cue->LengthMs) * 0.001f : 0;
    _player.SetCue(sheet, cueId);
    _player.SetStartPositionMs(static_cast<int>(startTime * 1000));

    // Stops the song that is still playing, because `Time` can follow only one.
    Stop();
    _playback = _player.Start();
    _updates.End();
    const Completion<> finished(this);
    _updates = Frame::Hook(FrameStep::Early, this, [this] {
        OnUpdate();
        if (_playback.IsFinished()) {
            _updates.End();
            Completion<>(_finished).Complete();
        }
    });
    std::exchange(_finished, finished).Complete();
    return finished.Get();
}

float MusicPlayer::NormalizedTime() const
{
    return _length > 0 ? std::clamp(Time / _length, 0.0f, 1.0f) : 0;
}

void MusicPlayer::OnUpdate()
{
    Time = std::max(Time, static_cast<float>(_playback.PositionMs()) * 0.001f - Latency);
}

} // namespace Orvel::Sound
