#include "engine/movie/MediaStream.h"

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
}

#include <mutex>

namespace Engine {
namespace {

// The file formats that may be opened. The content of a downloaded movie decides which one is used. Playlists must
// never be allowed here, because they refer to other files and addresses.
constexpr const char* Containers = "mov,matroska,ogg,avi,mpegts,mpeg";

int Check(int result)
{
    if (result >= 0)
        return result;
    std::array<char, AV_ERROR_MAX_STRING_SIZE> reason{};
    av_strerror(result, reason.data(), reason.size());
    throw std::runtime_error(reason.data());
}

AVFormatContext* OpenFile(const std::filesystem::path& path)
{
    static std::once_flag silenced;
    std::call_once(silenced, av_log_set_level, AV_LOG_QUIET);

    AVDictionary* options = nullptr;
    av_dict_set(&options, "protocol_whitelist", "file", 0);
    av_dict_set(&options, "format_whitelist", Containers, 0);
    AVFormatContext* file = nullptr;
    const int result = avformat_open_input(&file, ("file:" + path.string()).c_str(), nullptr, &options);
    av_dict_free(&options);
    Check(result);
    return file;
}

} // namespace

std::unique_ptr<MediaStream> MediaStream::Open(const std::filesystem::path& file, Kind kind)
{
    std::unique_ptr<MediaStream> stream(new MediaStream);
    stream->_file = OpenFile(file);
    Check(avformat_find_stream_info(stream->_file, nullptr));

    const AVCodec* codec = nullptr;
    const AVMediaType type = kind == Kind::Pictures ? AVMEDIA_TYPE_VIDEO : AVMEDIA_TYPE_AUDIO;
    stream->_streamIndex = av_find_best_stream(stream->_file, type, -1, -1, &codec, 0);
    if (stream->_streamIndex == AVERROR_STREAM_NOT_FOUND)
        return nullptr;
    Check(stream->_streamIndex);

    const AVStream& source = *stream->_file->streams[stream->_streamIndex];
    stream->_decoder = avcodec_alloc_context3(codec);
    Check(avcodec_parameters_to_context(stream->_decoder, source.codecpar));
    stream->_decoder->pkt_timebase = source.time_base;
    stream->_decoder->thread_count = 2;
    Check(avcodec_open2(stream->_decoder, codec, nullptr));
    stream->_packet = av_packet_alloc();
    stream->_incoming = av_frame_alloc();
    stream->_current = av_frame_alloc();
    return stream;
}

MediaStream::~MediaStream()
{
    av_frame_free(&_current);
    av_frame_free(&_incoming);
    av_packet_free(&_packet);
    avcodec_free_context(&_decoder);
    avformat_close_input(&_file);
}

const AVFrame* MediaStream::Next()
{
    int result;
    while ((result = avcodec_receive_frame(_decoder, _incoming)) == AVERROR(EAGAIN))
        FeedDecoder();
    if (result == AVERROR_EOF)
        return nullptr;
    Check(result);
    std::swap(_current, _incoming);
    return _current;
}

void MediaStream::FeedDecoder()
{
    do {
        av_packet_unref(_packet);
        const int result = av_read_frame(_file, _packet);
        if (result == AVERROR_EOF) {
            Check(avcodec_send_packet(_decoder, nullptr));
            return;
        }
        Check(result);
    } while (_packet->stream_index != _streamIndex);
    Check(avcodec_send_packet(_decoder, _packet));
}

std::int64_t MediaStream::TimeUsOf(const AVFrame& frame) const
{
    if (frame.best_effort_timestamp == AV_NOPTS_VALUE)
        return 0;
    const std::int64_t start = _file->start_time == AV_NOPTS_VALUE ? 0 : _file->start_time;
    return av_rescale_q(frame.best_effort_timestamp, _file->streams[_streamIndex]->time_base, {1, AV_TIME_BASE})
           - start;
}

std::int64_t MediaStream::DurationUs() const
{
    return std::max<std::int64_t>(_file->duration, 0);
}

} // namespace Engine
