#pragma once

#include "engine/scene/Component.h"

class SoundManager;
struct MusicMaster;
namespace Engine {
class AspectFitter;
class Movie;
} // namespace Engine

// Shows the song's movie in place of the club, and changes the movie's speed to keep it in step with the song.
class LiveMovieManager : public Component {
public:
    static constexpr float LongestWaitSeconds = 5;

    // Returns false when the movie is missing or damaged, or does not open in time. The live should then show the club.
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
