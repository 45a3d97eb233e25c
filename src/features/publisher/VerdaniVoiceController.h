#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/scene/Operation.h"

namespace Verdani {

// Plays one of the voice lines in `_cueIds`, chosen at random.
class VerdaniVoiceController : public Component {
public:
    void PlayVerdaniVoiceVoice();

private:
    Operation _play{this, "PlayVerdaniVoiceVoice", [this] { PlayVerdaniVoiceVoice(); }};
    Setting<std::string> _cueSheetName{this, "_cueSheetName"};
    Setting<std::vector<int>> _cueIds{this, "_cueIds"};
    AudioPlayer _player;
};

} // namespace Verdani
