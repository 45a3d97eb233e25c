#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class CanvasGroup;
class Movie;
class TextureImage;
} // namespace Engine

// Plays the opening movie after the logos and before the title, and then destroys itself.
class OpeningMoviePlayer : public Component {
public:
    // The task ends when the movie has faded out. It fades out at its end, or when the player presses the skip button.
    // If the movie cannot be played, it fades out at once.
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
