#include "features/music/select/MusicPreview.h"

#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Log.h"
#include "engine/tasks/Combinators.h"
#include "master/music/MusicMaster.h"

// Plays the preview of a song as soon as the former request has ended. If the player has scrolled on by then, the
// preview is not requested from the server. Calls to the server are sent one at a time, so requests for all songs that
// the player scrolls past would delay the player's next action.
static Task<> PlayOrLogAsync(const MusicMaster* music, CancelToken token, Task<> former)
{
    co_await CatchCancel(former);
    if (token.IsCancelled())
        co_await CancelHere();
    try {
        co_await music->PlayPreviewAsync(token);
    } catch (const std::exception& error) {
        LOG_WARNING("The preview of song {} cannot be played: {}", music->Id, error.what());
    }
}

Task<> MusicPreview::PlayAsync(const MusicMaster* music)
{
    _waiting.Stop();
    if (!music->IsValidTerm()) {
        BackToMenuMusic();
        return {};
    }
    _sheetName = music->MusicFileName();
    return _latest = PlayOrLogAsync(music, _starting.Token(), _latest);
}

void MusicPreview::PlayAfter(float seconds, const MusicMaster* music)
{
    Cancel();
    _waiting = After(this, seconds, [this, music] { PlayAsync(music).Forget(); });
}

void MusicPreview::Cancel()
{
    _waiting.Stop();
    _starting.Cancel();
}

void MusicPreview::BackToMenuMusic()
{
    Cancel();
    BGMAttribute().Play();
}

void MusicPreview::End()
{
    Cancel();
    const auto& music = SoundPlayer::BGM();
    if (music.GetStatus() != AudioPlayerStatus::Stop && music.CurrentCue().SheetName == _sheetName)
        BGMAttribute().Play();
}
