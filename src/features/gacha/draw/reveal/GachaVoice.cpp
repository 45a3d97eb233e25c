#include "features/gacha/draw/reveal/GachaVoice.h"

#include "assets/sound/players/RodArudizu.h"

Task<> GachaVoice::SpeakAsync()
{
    constexpr float SecondsWithoutSheet = 4;
    if (!_sheet)
        return Delay(SecondsWithoutSheet);
    if (!_playerCache)
        _playerCache.emplace();
    _playerCache->SetCue(_sheet, 0);
    return Orvel::Sound::RodArudizu::WaitFinishedAsync(_playerCache->Start());
}

void GachaVoice::Stop()
{
    if (_playerCache)
        _playerCache->Stop();
}
