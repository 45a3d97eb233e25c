#pragma once

#include "engine/audio/AudioPlayer.h"

namespace Verdani {

// Says one of a few lines, by chance.
class VerdaniVoiceController : public Component {
public:
    void PlayVerdaniVoiceVoice();

private:
    Setting<std::string> _cueSheetName{this, "_cueSheetName"};
    Setting<std::vector<int>> _cueIds{this, "_cueIds"};
    AudioPlayer _player;
};

} // namespace Verdani
