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

// Plays a downloadable movie over the whole screen. The screen's music is silent meanwhile. Each playback creates a
// MoviePlayer of its own.
class MoviePlayer : public Component {
public:
    // How much of a song's movie is shown to players who do not own the movie.
    static constexpr int PreviewMilliseconds = 10'000;

    // Called in every frame of the playback. Returns true to end the playback. Without this function, the movie plays
    // to its end.
    using UpdateFunction = std::function<bool(Movie&)>;
    // Called with true to pause the playback, and with false to resume it. The default function pauses the movie. A
    // movie that follows a song needs a function that pauses the song.
    using Pauser = std::function<void(bool)>;

    // Turns deep links (links from outside that open a screen) on or off. Returns whether they were on before.
    static inline Hook<bool(bool enabled)> SwitchDeepLinks;

    // Asks the player whether to play the movie, downloads it if needed, and plays it. The task ends when the player
    // has declined, or when the movie is over and has faded out.
    static Task<> ShowAsync(std::string message, std::string path, UpdateFunction onUpdate = {}, Pauser pauser = {});
    // Plays a song together with its movie. The sound comes from the song, and the movie keeps in step with it.
    static Task<> ShowAsync(const MusicMaster* music);

    // Plays a file of the persistent folder, and then destroys this MoviePlayer. When the file cannot be played, this
    // is only logged.
    Task<> PlayAsync(std::string path, UpdateFunction onUpdate, Pauser pauser);

private:
    Task<> RunAsync(UpdateFunction onUpdate, Pauser pauser);
    Task<> AskWhetherToStopAsync(Pauser pauser);

    Wired<CanvasGroup> _camvasGroup{this, "_camvasGroup"};
    Wired<Movie> _controller{this, "_controller"};
    Wired<AspectFitter> _fitter{this, "_fitter"};
    Wired<Button> _pauseButton{this, "_pauseButton"};
    bool _isPaused = false; // the player has paused the movie with the button
    bool _isInterrupted = false;
};
