#pragma once

#include "assets/sound/players/SingleAcbPlayer.h"

namespace Orvel::Sound {

// Plays sound effects one at a time. Each one fades in while the previous one fades out.
class SEPlayer : public SingleAcbPlayer {
public:
    explicit SEPlayer(std::string cueSheetName, std::uint64_t encryptKey = 0);

    void SetFadeTime(int milliseconds);
    float FadeTime() const { return static_cast<float>(_fadeTime); }

private:
    int _fadeTime = 0;
};

} // namespace Orvel::Sound
