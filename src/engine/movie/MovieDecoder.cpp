#include "engine/movie/MovieDecoder.h"

#include "engine/audio/sheet/PcmRecording.h"

extern "C" {
#include <libavutil/frame.h>
#include <libswresample/swresample.h>
#include <libswscale/swscale.h>
}

namespace Engine {
namespace {

constexpr int Channels = 2;

using Resampler = std::unique_ptr<SwrContext, void (*)(SwrContext*)>;

Resampler ResamplerFor(const AVFrame& frame)
{
    AVChannelLayout stereo;
    av_channel_layout_default(&stereo, Channels);
    SwrContext* context = nullptr;
    swr_alloc_set_opts2(&context, &stereo, AV_SAMPLE_FMT_S16, SampleRate,
                        const_cast<AVChannelLayout*>(&frame.ch_layout), static_cast<AVSampleFormat>(frame.format),
                        frame.sample_rate, 0, nullptr);
    Resampler resampler(context, [](SwrContext* finished) { swr_free(&finished); });
    if (!context || swr_init(context) < 0)
        throw std::runtime_error("Its sound cannot be converted");
    return resampler;
}

// Converts the sound of a frame and appends it to `samples`. When the frame is null, appends what the resampler still
// holds.
void Resample(SwrContext& resampler, const AVFrame* frame, std::vector<std::int16_t>& samples)
{
    const int given = frame ? frame->nb_samples : 0;
    const int room = std::max(swr_get_out_samples(&resampler, given), 0);
    const std::size_t size = samples.size();
    samples.resize(size + room * Channels);
    auto* output = reinterpret_cast<std::uint8_t*>(samples.data() + size);
    const int written = swr_convert(&resampler, &output, room,
                                    frame ? const_cast<const std::uint8_t**>(frame->extended_data) : nullptr, given);
    samples.resize(size + std::max(written, 0) * Channels);
}

std::shared_ptr<const Recording> DecodeSound(MediaStream& stream)
{
    const AVFrame* frame = stream.Next();
    if (!frame)
        return nullptr;
    const auto formatOf = [](const AVFrame& frame) {
        return std::tuple(frame.format, frame.sample_rate, frame.ch_layout.nb_channels);
    };
    const auto format = formatOf(*frame);
    const Resampler resampler = ResamplerFor(*frame);

    // The sound may begin later than the pictures. `samples` then begins with silence.
    const std::int64_t startUs = std::clamp<std::int64_t>(stream.TimeUsOf(*frame), 0, stream.DurationUs());
    std::vector<std::int16_t> samples(startUs * SampleRate / 1'000'000 * Channels);
    for (; frame; frame = stream.Next()) {
        if (formatOf(*frame) != format)
            throw std::runtime_error("The format of its sound changes within the movie");
        Resample(*resampler, frame, samples);
    }
    Resample(*resampler, nullptr, samples);
    return std::make_shared<PcmRecording>(Channels, std::move(samples));
}

} // namespace

MovieDecoder::MovieDecoder(const std::filesystem::path& file)
    : _pictures(MediaStream::Open(file, MediaStream::Kind::Pictures))
{
    if (!_pictures)
        throw std::runtime_error("It has no pictures");
    _durationUs = _pictures->DurationUs();
    if (const auto sound = MediaStream::Open(file, MediaStream::Kind::Sound))
        _sound = DecodeSound(*sound);
}

MovieDecoder::~MovieDecoder()
{
    sws_freeContext(_converter);
}

std::optional<MoviePicture> MovieDecoder::Next(std::int64_t timeUs)
{
    const AVFrame* latest = nullptr;
    while (const AVFrame* frame = _pictures->Next()) {
        latest = frame;
        if (_pictures->TimeUsOf(*frame) >= timeUs)
            break;
    }
    return latest ? std::optional(Convert(*latest)) : std::nullopt;
}

MoviePicture MovieDecoder::Convert(const AVFrame& frame)
{
    _converter =
        sws_getCachedContext(_converter, frame.width, frame.height, static_cast<AVPixelFormat>(frame.format),
                             frame.width, frame.height, AV_PIX_FMT_RGBA, SWS_BILINEAR, nullptr, nullptr, nullptr);
    if (!_converter)
        throw std::runtime_error("Its pictures cannot be converted");
    constexpr int Unchanged = 1 << 16;
    const int* coefficients = sws_getCoefficients(frame.colorspace == AVCOL_SPC_BT709 ? SWS_CS_ITU709 : SWS_CS_DEFAULT);
    sws_setColorspaceDetails(_converter, coefficients, frame.color_range == AVCOL_RANGE_JPEG, coefficients, true, 0,
                             Unchanged, Unchanged);

    // The converter writes pixels in groups, and may therefore write beyond the end of the last row.
    constexpr int Overrun = 128;
    MoviePicture picture{_pictures->TimeUsOf(frame), Bitmap(frame.width, frame.height)};
    const std::span<std::uint8_t> pixels = picture.Pixels.Bytes();
    _converted.resize(pixels.size() + Overrun);
    const std::array<std::uint8_t*, 4> planes{_converted.data()};
    const std::array<int, 4> strides{frame.width * picture.Pixels.BytesPerPixel()};
    sws_scale(_converter, frame.data, frame.linesize, 0, frame.height, planes.data(), strides.data());
    std::copy_n(_converted.begin(), pixels.size(), pixels.begin());
    return picture;
}

} // namespace Engine
