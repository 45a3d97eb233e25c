#pragma once

#include "engine/scene/Component.h"

class SoundManager;
struct MusicMaster;
namespace Engine {
class AspectFitter;
class Movie;
} // namespace Engine

// The song's movie in place of the club. It hurries or waits to keep in step with the song.
class LiveMovieManager : public Component {
public:
    static constexpr float LongestWaitSeconds = 5;

    // False when the movie is missing or broken, or does not open in time: the live shows the club then.
    Task<bool> InitializeAsync(const MusicMaster* music, Ref<SoundManager> soundManager);
    void Play();
    void Stop();

protected:
    void OnWake() override;
    void Update() override;

private:
    Wired<Movie> _controller{this, "_controller"};
    Wired<AspectFitter> _fitter{this, "_fitter"};
    Ref<SoundManager> _soundManager;
};
