#pragma once

#include "core/Hook.h"
#include "engine/scene/Component.h"

#include <functional>

namespace Engine {
class AspectFitter;
class Button;
class CanvasGroup;
class Movie;
} // namespace Engine

struct MusicMaster;

// Shows a downloadable movie over the whole screen, in place of the screen's music. One is made for each playback.
class MoviePlayer : public Component {
public:
    // How much of a song's movie a player sees who does not own it.
    static constexpr int PreviewMilliseconds = 10'000;

    // Is called every frame of the playback, and ends it by answering true. Without one the movie plays to its end.
    using UpdateFunction = std::function<bool(Movie&)>;
    // Pauses with true and resumes with false. Without one it is the movie itself that is paused.
    using Pauser = std::function<void(bool)>;

    // Turns links from outside on or off, and tells how they were.
    static inline Hook<bool(bool enabled)> SwitchDeepLinks;

    // Asks, downloads what is missing and plays. Done when the player has declined or the movie has gone.
    static Task<> ShowAsync(std::string message, std::string path, UpdateFunction onUpdate = {}, Pauser pauser = {});
    // The song's movie, which follows the song.
    static Task<> ShowAsync(const MusicMaster* music);

    // Plays a file of the persistent folder and then destroys this player. One that cannot be played is logged.
    Task<> PlayAsync(std::string path, UpdateFunction onUpdate, Pauser pauser);

private:
    Task<> RunAsync(UpdateFunction onUpdate, Pauser pauser);
    Task<> AskWhetherToStopAsync(Pauser pauser);

    Wired<CanvasGroup> _camvasGroup{this, "_camvasGroup"};
    Wired<Movie> _controller{this, "_controller"};
    Wired<AspectFitter> _fitter{this, "_fitter"};
    Wired<Button> _pauseButton{this, "_pauseButton"};
    bool _isPaused = false; // by the player
    bool _isInterrupted = false;
};
