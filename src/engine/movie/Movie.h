#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/movie/MovieDecoder.h"
#include "engine/movie/MovieSound.h"
#include "engine/streams/Event.h"

namespace Engine {

enum class MovieStatus { Stop, Prep, Playing, PlayEnd, Error };

// An image that plays a movie file. The file's format is recognised by its content, not by its name. The movie keeps
// time with the sound output, and ignores the time scale of the game. When it ends or is stopped, its last picture
// stays. It stops when the node becomes inactive. In a layout:
//
//     <Movie id="_controller" file="plain/movie/opening.usm" autoPlay="yes" aspect="cover"/>
class Movie : public TextureImage {
public:
    static constexpr float TopSpeed = 3;

    // Stops the present movie and sets the next one. A relative path starts in the folder of the packaged files.
    void SetFile(const std::filesystem::path& file);
    // Opens the file on a worker thread and shows its first picture. The status is `Prep` until the movie plays, and
    // `Error` when the file is missing or broken.
    void Prepare();
    // Plays the movie from the beginning, as soon as it is prepared. Does nothing while the movie is playing.
    void Play();
    // A paused movie stays paused, even after Play(), until Pause(false) or Stop() is called.
    void Pause(bool isPaused = true);
    void Stop();

    MovieStatus Status() const { return _status; }
    bool IsPaused() const { return _isPaused; }
    // Width and height are 0 until the file has been opened.
    int Width() const { return _width; }
    int Height() const { return _height; }
    std::int64_t TimeUs() const;

    void SetSpeed(float speed);
    float Volume() const { return _sound.Volume(); }
    void SetVolume(float volume) { _sound.SetVolume(volume); }

    Event<MovieStatus> OnStatusChanged;

protected:
    void OnActive() override;
    void OnInactive() override;
    void UpdateEarly() override;

private:
    Task<> OpenAsync(std::filesystem::path file);
    Task<> FetchPictureAsync();
    void BeginIfReady();
    void Show(Bitmap pixels);
    void Close(MovieStatus status);
    void Fail(std::exception_ptr error);
    void SetStatus(MovieStatus status);
    float PresentSpeed() const;

    Setting<std::string> _file{this, "file"};
    Setting<bool> _autoPlay{this, "autoPlay", false};

    MovieStatus _status = MovieStatus::Stop;
    bool _wantsToPlay = false;
    bool _isPaused = false;
    float _speed = 1;
    int _width = 0;
    int _height = 0;

    double _playedSamples = 0;
    std::int64_t _lastHeardSamples = 0;
    MovieSound _sound;
    std::shared_ptr<MovieDecoder> _decoder;
    Task<> _decoding;
    std::optional<MoviePicture> _nextPicture;
    std::shared_ptr<Texture> _screen;
};

} // namespace Engine
