#include "engine/audio/sheet/OpusCodec.h"

#include <opus/opus.h>

#include <algorithm>
#include <array>
#include <stdexcept>

namespace Engine::OpusCodec {
namespace {

constexpr int PacketSamples = 20 * SamplesPerMs;
constexpr int LargestPacketBytes = 1500;
// After a jump, the decoder begins this many packets before the wanted packet, because it predicts each packet from
// earlier ones.
constexpr int SettlingPackets = 10;

void AppendNumber(std::vector<std::uint8_t>& data, int number)
{
    data.push_back(static_cast<std::uint8_t>(number));
    data.push_back(static_cast<std::uint8_t>(number >> 8));
}

std::span<const std::uint8_t> Take(std::span<const std::uint8_t>& data, std::size_t count)
{
    if (count > data.size())
        throw std::runtime_error("The Opus data is incomplete");
    const auto taken = data.first(count);
    data = data.subspan(count);
    return taken;
}

int TakeNumber(std::span<const std::uint8_t>& data)
{
    const auto bytes = Take(data, 2);
    return bytes[0] | bytes[1] << 8;
}

class OpusRecording final : public Recording {
public:
    OpusRecording(std::span<const std::uint8_t> data, std::int64_t length)
        : _data(data.begin(), data.end()), _length(length)
    {
        std::span<const std::uint8_t> remaining = _data;
        _delay = TakeNumber(remaining);
        while (!remaining.empty())
            _packets.push_back(Take(remaining, TakeNumber(remaining)));
        if (std::ssize(_packets) * PacketSamples - _delay < _length)
            throw std::runtime_error("The Opus data is shorter than its cue");
    }

    std::int64_t Length() const override { return _length; }
    std::unique_ptr<RecordingReader> Open() const override { return std::make_unique<Reader>(*this); }

private:
    class Reader final : public RecordingReader {
    public:
        explicit Reader(const OpusRecording& recording)
            : _recording(recording), _decoder(opus_decoder_create(SampleRate, 2, nullptr), opus_decoder_destroy)
        {
        }

        void Seek(std::int64_t sample) override { _position = sample; }

        void Read(std::span<StereoSample> samples) override
        {
            for (StereoSample& sample : samples) {
                const std::int64_t coded = _position + _recording._delay;
                if (coded / PacketSamples != _decodedPacket)
                    MoveTo(coded / PacketSamples);
                const float* decoded = &_decoded[coded % PacketSamples * 2];
                sample = _position < _recording._length ? StereoSample{decoded[0], decoded[1]} : StereoSample{};
                ++_position;
            }
        }

    private:
        void MoveTo(std::int64_t packet)
        {
            if (packet != _decodedPacket + 1) {
                opus_decoder_ctl(_decoder.get(), OPUS_RESET_STATE);
                _decodedPacket = std::max<std::int64_t>(packet - SettlingPackets, 0) - 1;
            }
            while (_decodedPacket < packet)
                if (!Decode(++_decodedPacket))
                    _decoded.fill(0);
        }

        bool Decode(std::int64_t index)
        {
            if (index >= std::ssize(_recording._packets))
                return false;
            const auto packet = _recording._packets[index];
            return opus_decode_float(_decoder.get(), packet.data(), static_cast<opus_int32>(packet.size()),
                                     _decoded.data(), PacketSamples, 0)
                   == PacketSamples;
        }

        const OpusRecording& _recording;
        std::unique_ptr<OpusDecoder, decltype(&opus_decoder_destroy)> _decoder;
        std::array<float, 2 * PacketSamples> _decoded{};
        std::int64_t _decodedPacket = -1;
        std::int64_t _position = 0;
    };

    std::vector<std::uint8_t> _data;
    std::vector<std::span<const std::uint8_t>> _packets;
    std::int64_t _length;
    int _delay = 0;
};

} // namespace

std::vector<std::uint8_t> Encode(const Waveform& waveform, int kilobitsPerSecond)
{
    const std::unique_ptr<OpusEncoder, decltype(&opus_encoder_destroy)> encoder(
        opus_encoder_create(SampleRate, waveform.Channels, OPUS_APPLICATION_AUDIO, nullptr), opus_encoder_destroy);
    if (!encoder || opus_encoder_ctl(encoder.get(), OPUS_SET_BITRATE(kilobitsPerSecond * 1000)) != OPUS_OK)
        throw std::runtime_error("Opus does not support this number of channels or this bit rate");
    opus_encoder_ctl(encoder.get(), OPUS_SET_SIGNAL(OPUS_SIGNAL_MUSIC));
    opus_int32 delay = 0;
    opus_encoder_ctl(encoder.get(), OPUS_GET_LOOKAHEAD(&delay));

    const std::int64_t packetCount = (waveform.Length() + delay + PacketSamples - 1) / PacketSamples;
    const std::int64_t valuesPerPacket = PacketSamples * waveform.Channels;
    std::vector<float> padded = waveform.Samples;
    padded.resize(packetCount * valuesPerPacket);

    std::vector<std::uint8_t> data;
    AppendNumber(data, delay);
    std::array<std::uint8_t, LargestPacketBytes> packet;
    for (std::int64_t index = 0; index < packetCount; ++index) {
        const int size = opus_encode_float(encoder.get(), &padded[index * valuesPerPacket], PacketSamples,
                                           packet.data(), LargestPacketBytes);
        if (size < 0)
            throw std::runtime_error(opus_strerror(size));
        AppendNumber(data, size);
        data.insert(data.end(), packet.begin(), packet.begin() + size);
    }
    return data;
}

std::shared_ptr<const Recording> Open(std::span<const std::uint8_t> data, std::int64_t length)
{
    return std::make_shared<OpusRecording>(data, length);
}

} // namespace Engine::OpusCodec
