#include "features/events/common/CharacterVoicePlayer.h"

#include "assets/downloads/RevisionManager.h"
#include "assets/sound/players/RodArudizu.h"
#include "engine/audio/CueSheets.h"

Task<std::shared_ptr<CharacterVoicePlayer>> CharacterVoicePlayer::CreateAsync(int characterId)
{
    const std::string sheet = fmt::format("voice/ondemand/character/{}", characterId);
    co_await Outcome(
        RevisionManager::Instance()->DownloadAsync(CueSheets::RelativePathOf(sheet), {.MostAttempts = FewAttempts}));
    const auto player = std::make_shared<CharacterVoicePlayer>();
    player->_acb = Orvel::Sound::RodArudizu::GetOrAddAcb(sheet);
    co_return player;
}

Playback CharacterVoicePlayer::Play(CharacterVoiceType type, int id)
{
    constexpr int CuesPerType = 10;
    if (!_acb)
        return {};
    _player.SetCue(_acb, std::to_underlying(type) * CuesPerType + id);
    return _player.Start();
}
