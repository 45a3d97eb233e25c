#include "engine/audio/sheet/FlacCodec.h"

#include "engine/audio/sheet/PcmRecording.h"

#include <FLAC/stream_decoder.h>
#include <FLAC/stream_encoder.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace Engine::FlacCodec {
namespace {

constexpr unsigned BitsPerSample = 16;

FLAC__StreamEncoderWriteStatus AppendEncoded(const FLAC__StreamEncoder*, const FLAC__byte* bytes, size_t count,
                                             uint32_t, uint32_t, void* context)
{
    auto& encoded = *static_cast<std::vector<std::uint8_t>*>(context);
    encoded.insert(encoded.end(), bytes, bytes + count);
    return FLAC__STREAM_ENCODER_WRITE_STATUS_OK;
}

struct Decoding {
    std::span<const std::uint8_t> Remaining;
    std::vector<std::int16_t> Samples;
    unsigned Channels = 0;
    bool IsDamaged = false;
};

FLAC__StreamDecoderReadStatus ReadEncoded(const FLAC__StreamDecoder*, FLAC__byte* bytes, size_t* count, void* context)
{
    auto& remaining = static_cast<Decoding*>(context)->Remaining;
    *count = std::min(*count, remaining.size());
    std::copy_n(remaining.begin(), *count, bytes);
    remaining = remaining.subspan(*count);
    return *count > 0 ? FLAC__STREAM_DECODER_READ_STATUS_CONTINUE : FLAC__STREAM_DECODER_READ_STATUS_END_OF_STREAM;
}

FLAC__StreamDecoderWriteStatus AppendDecoded(const FLAC__StreamDecoder*, const FLAC__Frame* frame,
                                             const FLAC__int32* const* channels, void* context)
{
    auto& decoding = *static_cast<Decoding*>(context);
    const FLAC__FrameHeader& header = frame->header;
    if (decoding.Channels == 0)
        decoding.Channels = header.channels;
    if (header.channels != decoding.Channels || header.channels > 2 || header.bits_per_sample != BitsPerSample
        || header.sample_rate != SampleRate)
        return FLAC__STREAM_DECODER_WRITE_STATUS_ABORT;

    for (unsigned sample = 0; sample < header.blocksize; ++sample)
        for (unsigned channel = 0; channel < header.channels; ++channel)
            decoding.Samples.push_back(static_cast<std::int16_t>(channels[channel][sample]));
    return FLAC__STREAM_DECODER_WRITE_STATUS_CONTINUE;
}

void NoteDamage(const FLAC__StreamDecoder*, FLAC__StreamDecoderErrorStatus, void* context)
{
    static_cast<Decoding*>(context)->IsDamaged = true;
}

} // namespace

std::vector<std::uint8_t> Encode(const Waveform& waveform)
{
    std::vector<FLAC__int32> samples;
    samples.reserve(waveform.Samples.size());
    for (const float sample : waveform.Samples)
        samples.push_back(static_cast<FLAC__int32>(std::lround(std::clamp(sample * 32768, -32768.0f, 32767.0f))));

    std::vector<std::uint8_t> encoded;
    const std::unique_ptr<FLAC__StreamEncoder, decltype(&FLAC__stream_encoder_delete)> encoder(
        FLAC__stream_encoder_new(), FLAC__stream_encoder_delete);
    FLAC__stream_encoder_set_channels(encoder.get(), waveform.Channels);
    FLAC__stream_encoder_set_bits_per_sample(encoder.get(), BitsPerSample);
    FLAC__stream_encoder_set_sample_rate(encoder.get(), SampleRate);
    FLAC__stream_encoder_set_total_samples_estimate(encoder.get(), waveform.Length());
    const bool succeeded =
        FLAC__stream_encoder_init_stream(encoder.get(), AppendEncoded, nullptr, nullptr, nullptr, &encoded)
            == FLAC__STREAM_ENCODER_INIT_STATUS_OK
        && FLAC__stream_encoder_process_interleaved(encoder.get(), samples.data(), waveform.Length())
        && FLAC__stream_encoder_finish(encoder.get());
    if (!succeeded)
        throw std::runtime_error("The sound cannot be encoded as FLAC");
    return encoded;
}

std::shared_ptr<const Recording> Decode(std::span<const std::uint8_t> data)
{
    Decoding decoding;
    decoding.Remaining = data;
    const std::unique_ptr<FLAC__StreamDecoder, decltype(&FLAC__stream_decoder_delete)> decoder(
        FLAC__stream_decoder_new(), FLAC__stream_decoder_delete);
    const bool succeeded = FLAC__stream_decoder_init_stream(decoder.get(), ReadEncoded, nullptr, nullptr, nullptr,
                                                            nullptr, AppendDecoded, nullptr, NoteDamage, &decoding)
                               == FLAC__STREAM_DECODER_INIT_STATUS_OK
                           && FLAC__stream_decoder_process_until_end_of_stream(decoder.get());
    if (!succeeded || decoding.IsDamaged || decoding.Samples.empty())
        throw std::runtime_error("The FLAC data is damaged");
    decoding.Samples.shrink_to_fit(); // saves memory, because the samples are kept
    return std::make_shared<PcmRecording>(decoding.Channels, std::move(decoding.Samples));
}

} // namespace Engine::FlacCodec
