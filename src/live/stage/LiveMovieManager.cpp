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

// The size in the layout is the part of the world that every screen shows. Depending on its shape, a screen shows more
// at the sides, or above and below, so the movie is enlarged to cover it.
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

// Sets the speed of the movie so that it follows the song. When the movie is 10 ms late, it plays at double speed. When
// it is 10 ms early, it stands still, so it also pauses together with the song. In long frames this would correct too
// much, and the movie would leap and stand still by turns. So a long frame makes up for only half of the delay.
void LiveMovieManager::Update()
{
    constexpr float LongFrame = 0.018f;

    const float frame = Clock::RealDelta();
    const float haste = frame < LongFrame ? 100 : 0.5f / frame;
    const float lag = _soundManager->Time - float(_controller->TimeUs()) * 1e-6f;
    _controller->SetSpeed(std::clamp(lag * haste + 1, 0.0f, Movie::TopSpeed));
}
