#include "app/title/OpeningMoviePlayer.h"

#include "engine/app/Application.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Tween.h"
#include "engine/movie/Movie.h"
#include "engine/widgets/Button.h"

REGISTER_COMPONENT(OpeningMoviePlayer);

namespace {

constexpr float PictureFadeSeconds = 0.2f;
constexpr float CoverFadeSeconds = 0.5f;

} // namespace

void OpeningMoviePlayer::OnWake()
{
    Application::OnFocus.Add(this, [this](bool hasFocus) { OnFocus(hasFocus); });
}

Task<> OpeningMoviePlayer::PlayAndWaitFinishedAsync()
{
    _controller->GetNode()->SetActive(true);
    _skipButton->GetNode()->SetActive(true);

    const auto isOver = [this] {
        return _controller->Status() != MovieStatus::Prep && _controller->Status() != MovieStatus::Playing;
    };
    co_await Race(_skipButton->NextClick(), Until(this, isOver));
    _isStopped = true;
    _controller->Pause();
    _skipButton->GetNode()->SetActive(false);

    co_await Animate(this, Animated::Alpha(_movieImage), 0, PictureFadeSeconds);
    _controller->Stop();
    Animate(this, Animated::Alpha(_canvasGroup), 0, CoverFadeSeconds, {.onDone = [this] { GetNode()->Destroy(); }});
}

void OpeningMoviePlayer::OnFocus(bool hasFocus)
{
    if (!_isStopped && _controller->Status() == MovieStatus::Playing)
        _controller->Pause(!hasFocus);
}
