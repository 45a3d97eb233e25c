#pragma once

#include "framework/scene/ModuleBase.h"

namespace Engine {
class Button;
class CanvasGroup;
class Label;
} // namespace Engine

namespace Orvel::Sound {
class VoicePlayer;
}

class OpeningMoviePlayer;
class SplashScreen;
class TitleView;

// The title screen. It shows the logos, the opening movie and the title, and then logs the player in. It is the first
// screen of the game. Each time the game returns to it, it starts again with the logos.
class TitlePresenter : public ModuleBase {
public:
    static constexpr const char* Title = "bgm/bgm_title";
    static constexpr const char* OPMovie = "plain/movie/ondemand/opening.usm";

    // Plays the logos and the movie, and connects to the servers.
    Task<> FinishOpenAsync() override;

protected:
    void OnWake() override;

private:
    void ShowTexts();
    // Finds out the addresses of the servers. If an earlier call is still doing this, waits for it. If the last attempt
    // has failed, tries again.
    Task<> ConnectAsync();
    Task<> AttemptConnectionAsync();

    Task<> StartAsync();
    Task<> TryToStartAsync();
    Task<> LogInAsync();
    Task<> FadeOutAsync();

    Task<> ReplayMovieAsync();
    Task<> ClearCacheAsync();
    Task<> OpenMenuAsync();

    Wired<Label> _playerId{this, "_playerId"};
    Wired<Label> _appVersion{this, "_appVersion"};
    Wired<Label> _copyright{this, "_copyright"};
    Wired<Button> _movieButton{this, "_movieButton"};
    Wired<Button> _menuButton{this, "_menuButton"};
    Wired<Button> _deleteAssetsButton{this, "_deleteAssetsButton"};
    Wired<Button> _startButton{this, "_startButton"};
    Wired<SplashScreen> _splashScreen{this, "_splashScreen"};
    Wired<OpeningMoviePlayer> _openingMovie{this, "_openingMovie"};
    Wired<TitleView> _titleView{this, "_titleView"};
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};

    std::shared_ptr<Orvel::Sound::VoicePlayer> _voicePlayer;
    Task<> _connecting;
    bool _isConnected = false;
    bool _isStarting = false;
};
