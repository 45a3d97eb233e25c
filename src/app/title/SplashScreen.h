#pragma once

#include "assets/sound/players/VoicePlayer.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class CanvasGroup;
class Image;
} // namespace Engine

class CompanyLogo;

// Shows the makers' logos one after another, each with its call. A tap skips one.
class SplashScreen : public Component {
public:
    using VoicePlayer = Orvel::Sound::VoicePlayer;

    // Gives the player of that sheet which has spoken the calls, so that the next call can cut the last one.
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
