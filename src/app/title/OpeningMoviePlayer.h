#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class CanvasGroup;
class Movie;
class TextureImage;
} // namespace Engine

// Plays the opening movie between the logos and the title, and then destroys itself.
class OpeningMoviePlayer : public Component {
public:
    // The task completes when the picture has faded out. That happens after the end of the movie, after a press on the
    // skip button, or at once if the movie cannot be played.
    Task<> PlayAndWaitFinishedAsync();

protected:
    void OnWake() override;

private:
    void OnFocus(bool hasFocus);

    Wired<TextureImage> _movieImage{this, "_movieImage"};
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
    Wired<Button> _skipButton{this, "_skipButton"};
    Wired<Movie> _controller{this, "_controller"};
    bool _isStopped = false;
};
