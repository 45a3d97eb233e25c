#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>

struct AVCodecContext;
struct AVFormatContext;
struct AVFrame;
struct AVPacket;

namespace Engine {

// The pictures or the sound of a movie file, decoded frame by frame. For one thread at a time.
class MediaStream {
public:
    enum class Kind { Pictures, Sound };

    // Null when the movie has no stream of that kind. Throws when the file is missing or is no movie.
    static std::unique_ptr<MediaStream> Open(const std::filesystem::path& file, Kind kind);
    MediaStream(const MediaStream&) = delete;
    ~MediaStream();

    // The next frame, which stays valid until another one has been given; null at the end. Throws when the
    // stream is damaged.
    const AVFrame* Next();
    // From the start of the movie.
    std::int64_t TimeUsOf(const AVFrame& frame) const;
    // Of the whole movie; 0 when the file does not tell.
    std::int64_t DurationUs() const;

private:
    MediaStream() = default;

    void FeedDecoder();

    AVFormatContext* _file = nullptr;
    AVCodecContext* _decoder = nullptr;
    AVPacket* _packet = nullptr;
    AVFrame* _incoming = nullptr;
    AVFrame* _current = nullptr;
    int _streamIndex = 0;
};

} // namespace Engine
