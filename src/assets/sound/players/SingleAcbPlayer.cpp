#include "assets/sound/players/SingleAcbPlayer.h"

#include "assets/sound/players/RodArudizu.h"

namespace Orvel::Sound {

SingleAcbPlayerBase::SingleAcbPlayerBase(std::string cueSheetName, std::uint64_t encryptKey)
    : _acb(RodArudizu::GetOrAddAcb(cueSheetName, encryptKey)), _cueSheetName(std::move(cueSheetName))
{
}

void SingleAcbPlayerBase::ReloadAcb(std::uint64_t encryptKey)
{
    _acb = RodArudizu::ReloadAcb(_cueSheetName, encryptKey);
}

void SingleAcbPlayerBase::Dispose()
{
    _player.SetFader(0, 0);
    _player.Stop();
    _player.SetCue(nullptr);
    _acb = nullptr;
}

Playback SingleAcbPlayerBase::PlayCue(std::string_view cueName, bool loop)
{
    _player.SetCue(_acb, cueName);
    _player.SetLoop(loop);
    return _player.Start();
}

Playback SingleAcbPlayerBase::PlayCue(int cueId, bool loop)
{
    _player.SetCue(_acb, cueId);
    _player.SetLoop(loop);
    return _player.Start();
}

} // namespace Orvel::Sound
