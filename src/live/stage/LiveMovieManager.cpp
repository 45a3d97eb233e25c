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

// The layout's size is what every screen shows of the world. Others show more to the sides, or above and below.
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

// A frame behind, but at least 10 ms, it plays twice as fast; as far ahead it stands, which is also how it pauses with
// the song. With more haste it would overshoot in long frames, and then stand.
void LiveMovieManager::Update()
{
    const float lag = _soundManager->Time - float(_controller->TimeUs()) * 1e-6f;
    _controller->SetSpeed(std::clamp(lag / std::max(Clock::RealDelta(), 0.01f) + 1, 0.0f, Movie::TopSpeed));
}
