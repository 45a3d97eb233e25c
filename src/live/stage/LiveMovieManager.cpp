#include "live/stage/LiveMovieManager.h"

#include "core/Places.h"
#include "engine/app/Clock.h"
#include "engine/app/Screen.h"
#include "engine/canvas/AspectFitter.h"
#include "engine/canvas/Rect.h"
#include "engine/movie/Movie.h"
#include "live/sound/SoundManager.h"
#include "master/music/MusicMaster.h"

REGISTER_COMPONENT(LiveMovieManager);

// Enlarges the movie until it covers the screen. In the layout, the movie is only as large as the area that every
// screen shows. Wider screens show more at the sides, and higher screens show more above and below.
void LiveMovieManager::OnWake()
{
    const auto coverScreen = [this, leastSize = GetRect()->Size()] {
        const Vector2 pixelsPerUnit = Screen::Size() / leastSize;
        GetRect()->SetSize(Screen::Size() / std::min(pixelsPerUnit.x, pixelsPerUnit.y));
    };
    coverScreen();
    Screen::OnChanged.Add(this, coverScreen);
}

Task<bool> LiveMovieManager::InitializeAsync(const MusicMaster* music, Ref<SoundManager> soundManager)
{
    _soundManager = soundManager;
    SetActive(true);
    _controller->SetFile(Places::Persistent() / music->MoviePath());
    _controller->SetVolume(0);
    _controller->SetSpeed(0);
    Play();

    co_await Until(this, [this, deadline = Clock::RealTime() + LongestWaitSeconds] {
        return _controller->Height() > 0 || _controller->Status() == MovieStatus::Error || Clock::RealTime() > deadline;
    });
    if (_controller->Height() == 0) {
        SetActive(false);
        co_return false;
    }
    _fitter->SetRatio(float(_controller->Width()) / float(_controller->Height()));
    co_return true;
}

void LiveMovieManager::Play()
{
    _controller->Play();
}

void LiveMovieManager::Stop()
{
    _controller->Stop();
}

// Sets the speed of the movie so that it follows the song. A movie that is 10 ms late plays at double speed, and a
// movie that is 10 ms early stops. So the movie also stops soon after the song is paused. When frames are long, each
// frame corrects only half of the delay. Otherwise the movie would alternate between jumping ahead and stopping.
void LiveMovieManager::Update()
{
    constexpr float LongFrame = 0.018f;

    const float frame = Clock::RealDelta();
    const float haste = frame < LongFrame ? 100 : 0.5f / frame;
    const float lag = _soundManager->Time - float(_controller->TimeUs()) * 1e-6f;
    _controller->SetSpeed(std::clamp(lag * haste + 1, 0.0f, Movie::TopSpeed));
}
