#include "engine/movie/Movie.h"

#include "core/Files.h"
#include "core/Log.h"
#include "core/Places.h"
#include "engine/audio/Audio.h"
#include "engine/tasks/Workers.h"

namespace Engine {

REGISTER_COMPONENT(Movie, TextureImage);

namespace {

struct OpenedMovie {
    std::shared_ptr<MovieDecoder> Decoder; // null when the file is missing
    Bitmap FirstPicture;
};

OpenedMovie OpenMovie(const std::filesystem::path& file)
{
    if (!FileExists(file))
        return {};
    auto decoder = std::make_shared<MovieDecoder>(file);
    std::optional<MoviePicture> first = decoder->Next(0);
    if (!first)
        throw std::runtime_error("It has no pictures");
    return {std::move(decoder), std::move(first->Pixels)};
}

} // namespace

void Movie::SetFile(const std::filesystem::path& file)
{
    _file = file.string();
    _width = 0;
    _height = 0;
    Stop();
}

void Movie::Prepare()
{
    if (_status == MovieStatus::Prep || _status == MovieStatus::Playing)
        return;
    _playedSamples = 0;
    _decoding = OpenAsync(Places::Packaged() / *_file);
    SetStatus(MovieStatus::Prep);
}

void Movie::Play()
{
    _wantsToPlay = true;
    Prepare();
    BeginIfReady();
}

void Movie::Pause(bool isPaused)
{
    _isPaused = isPaused;
    _sound.Follow(TimeUs(), PresentSpeed());
}

void Movie::Stop()
{
    _playedSamples = 0;
    _isPaused = false;
    Close(MovieStatus::Stop);
}

std::int64_t Movie::TimeUs() const
{
    return std::llround(_playedSamples * 1'000'000 / SampleRate);
}

void Movie::SetSpeed(float speed)
{
    _speed = std::fmin(std::fmax(speed, 0.0f), TopSpeed);
    _sound.Follow(TimeUs(), PresentSpeed());
}

void Movie::OnActive()
{
    if (_autoPlay)
        Play();
}

void Movie::OnInactive()
{
    Stop();
}

void Movie::UpdateEarly()
{
    if (_status != MovieStatus::Playing)
        return;
    const std::int64_t heard = Audio::HeardSamples();
    _playedSamples += static_cast<double>(heard - std::exchange(_lastHeardSamples, heard)) * PresentSpeed();
    _sound.Follow(TimeUs(), PresentSpeed());

    if (_nextPicture && _nextPicture->TimeUs <= TimeUs()) {
        Show(std::move(_nextPicture->Pixels));
        _nextPicture.reset();
        _decoding = FetchPictureAsync();
    } else if (!_nextPicture && !_decoding.IsRunning() && TimeUs() >= _decoder->DurationUs()) {
        Close(MovieStatus::PlayEnd);
    }
}

Task<> Movie::OpenAsync(std::filesystem::path file)
{
    OpenedMovie opened;
    try {
        opened = co_await OnWorker([file] { return OpenMovie(file); });
    } catch (...) {
        Fail(std::current_exception());
        co_return;
    }
    if (!opened.Decoder) {
        LOG_WARNING("There is no movie {}", file.string());
        Close(MovieStatus::Error);
        co_return;
    }

    _decoder = std::move(opened.Decoder);
    _sound.SetTrack(_decoder->Sound());
    Show(std::move(opened.FirstPicture));
    _decoding = FetchPictureAsync();
    BeginIfReady();
}

// Decodes the next picture in advance. When decoding is too slow, skips the pictures whose time has passed.
Task<> Movie::FetchPictureAsync()
{
    try {
        _nextPicture = co_await OnWorker([decoder = _decoder, now = TimeUs()] { return decoder->Next(now); });
    } catch (...) {
        Fail(std::current_exception());
    }
}

void Movie::BeginIfReady()
{
    if (!_wantsToPlay || !_decoder || _status != MovieStatus::Prep)
        return;
    _lastHeardSamples = Audio::HeardSamples();
    _sound.Follow(0, _isPaused ? 0 : _speed);
    SetStatus(MovieStatus::Playing);
}

void Movie::Show(Bitmap pixels)
{
    const bool hasSameSize = _screen && _screen->Width() == pixels.Width() && _screen->Height() == pixels.Height();
    _width = pixels.Width();
    _height = pixels.Height();
    if (hasSameSize)
        _screen->SetPixels(std::move(pixels));
    else
        _screen = std::make_shared<Texture>(std::move(pixels));
    SetTexture(_screen);
}

void Movie::Close(MovieStatus status)
{
    _decoding.Cancel();
    _decoder = nullptr;
    _nextPicture.reset();
    _sound.SetTrack(nullptr);
    _wantsToPlay = false;
    SetStatus(status);
}

void Movie::Fail(std::exception_ptr error)
{
    LOG_ERROR("The movie {} cannot be played: {}", *_file, MessageOf(error));
    Close(MovieStatus::Error);
}

// Sets the status and raises OnStatusChanged. Call this after all other changes, because a listener may start the next
// movie at once.
void Movie::SetStatus(MovieStatus status)
{
    if (std::exchange(_status, status) != status)
        OnStatusChanged.Invoke(status);
}

float Movie::PresentSpeed() const
{
    return _status == MovieStatus::Playing && !_isPaused ? _speed : 0;
}

} // namespace Engine
