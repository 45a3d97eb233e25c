#include "features/publisher/VerdaniVoiceController.h"

#include "assets/sound/players/RodArudizu.h"
#include "core/Random.h"

using Verdani::VerdaniVoiceController;

REGISTER_COMPONENT(VerdaniVoiceController);

void VerdaniVoiceController::PlayVerdaniVoiceVoice()
{
    if (_cueIds->empty())
        return;
    const int cueId = _cueIds->at(Random::Shared().Int(0, static_cast<int>(_cueIds->size())));
    _player.Stop();
    _player.SetCue(Orvel::Sound::RodArudizu::GetOrAddAcb(*_cueSheetName), cueId);
    _player.Start();
}
