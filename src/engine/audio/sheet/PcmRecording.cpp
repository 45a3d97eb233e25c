#include "engine/audio/sheet/PcmRecording.h"

namespace Engine {

class PcmRecording::Reader final : public RecordingReader {
public:
    explicit Reader(const PcmRecording& recording) : _recording(recording) {}

    void Seek(std::int64_t sample) override { _position = sample; }

    void Read(std::span<StereoSample> samples) override
    {
        constexpr float FullScale = 32768;
        const int channels = _recording._channels;
        const std::int64_t length = _recording.Length();
        for (StereoSample& sample : samples) {
            if (_position < length) {
                const std::int16_t* stored = &_recording._samples[_position * channels];
                sample = {stored[0] / FullScale, stored[channels - 1] / FullScale};
            } else {
                sample = {};
            }
            ++_position;
        }
    }

private:
    const PcmRecording& _recording;
    std::int64_t _position = 0;
};

PcmRecording::PcmRecording(int channels, std::vector<std::int16_t> samples)
    : _channels(channels), _samples(std::move(samples))
{
}

std::int64_t PcmRecording::Length() const
{
    return std::ssize(_samples) / _channels;
}

std::unique_ptr<RecordingReader> PcmRecording::Open() const
{
    return std::make_unique<Reader>(*this);
}

} // namespace Engine
