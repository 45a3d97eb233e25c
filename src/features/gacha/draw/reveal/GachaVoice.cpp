#include "features/gacha/draw/reveal/GachaVoice.h"

#include "assets/sound/players/RodArudizu.h"

Task<> GachaVoice::SpeakAsync(CancelToken token)
{
    constexpr float SecondsWithoutSheet = 4;
    if (!_sheet)
        return Delay(SecondsWithoutSheet, std::move(token));
    if (!_playerCache)
        _playerCache.emplace();
    _playerCache->SetCue(_sheet, 0);
    return Orvel::Sound::RodArudizu::WaitFinishedAsync(_playerCache->Start(), std::move(token));
}

void GachaVoice::Stop()
{
    if (_playerCache)
        _playerCache->Stop();
}
