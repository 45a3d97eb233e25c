#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>

struct AVCodecContext;
struct AVFormatContext;
struct AVFrame;
struct AVPacket;

namespace Engine {

// The pictures or the sound of a movie file, decoded frame by frame. Only one thread may use it at a time.
class MediaStream {
public:
    enum class Kind { Pictures, Sound };

    // Null when the movie has no stream of this kind. Throws when the file is missing or is no movie.
    static std::unique_ptr<MediaStream> Open(const std::filesystem::path& file, Kind kind);
    MediaStream(const MediaStream&) = delete;
    ~MediaStream();

    // Returns the next frame, or null at the end. A frame stays valid until Next() returns another frame. The last
    // frame also stays valid after Next() has returned null. Throws when the stream is damaged.
    const AVFrame* Next();
    // In microseconds from the start of the movie.
    std::int64_t TimeUsOf(const AVFrame& frame) const;
    // The length of the whole movie; 0 when the file does not tell it.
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
