#pragma once

#include "assets/sound/players/VoicePlayer.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class CanvasGroup;
class Image;
} // namespace Engine

class CompanyLogo;

// Shows the logos of the companies that made the game, one after another, with a voice for each. A tap skips one logo.
class SplashScreen : public Component {
public:
    using VoicePlayer = Orvel::Sound::VoicePlayer;

    // `acbName` is the cue sheet with the voices. Returns the VoicePlayer that has played them. If the next voice is
    // played with the same VoicePlayer, it interrupts the last one and does not overlap with it.
    Task<std::shared_ptr<VoicePlayer>> PlayAsync(std::string acbName);

private:
    Task<> ShowLogoAsync(Ref<CompanyLogo> company);
    std::shared_ptr<VoicePlayer> Voice();

    Wired<CanvasGroup> _canvas{this, "_canvas"};
    Wired<CompanyLogo[]> _companies{this, "_companies"};
    Wired<Image> _image{this, "_image"};
    Wired<Button> _button{this, "_button"};
    std::string _acbName;
    std::shared_ptr<VoicePlayer> _voicePlayer;
};
