#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class CanvasGroup;
class Movie;
class TextureImage;
} // namespace Engine

// The movie between the logos and the title. It plays once and then destroys itself.
class OpeningMoviePlayer : public Component {
public:
    // Done when the picture has faded out: after its end, a skip, or at once when it cannot be played.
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
