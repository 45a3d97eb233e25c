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

    // `acbName` is the cue sheet with the voices. Returns the VoicePlayer that has played them. Play the next voice
    // with it too, so that the voice of the last logo is cut off and does not overlap.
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
