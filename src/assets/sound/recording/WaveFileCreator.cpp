#include "assets/sound/recording/WaveFileCreator.h"

namespace {

constexpr int HeaderSize = 44;
constexpr int BytesPerSample = 2;

void AppendNumber(std::string& bytes, std::int64_t number, int size)
{
    for (int i = 0; i < size; ++i)
        bytes += static_cast<char>(number >> 8 * i);
}

} // namespace

WaveFileCreator::WaveFileCreator(std::filesystem::path filePath, int numChannels, int samplingRate, int numbites)
    : _numChannels(numChannels), _samplingRate(samplingRate), _numbites(numbites), _fileFullPath(std::move(filePath))
{
    if (!_fileFullPath.has_extension())
        _fileFullPath += ".wav";
    _file.open(_fileFullPath, std::ios::binary | std::ios::trunc);
    if (!_file)
        throw std::runtime_error(fmt::format("{} cannot be written", _fileFullPath.string()));
    _file.exceptions(std::ios::failbit | std::ios::badbit);
    _file << std::string(HeaderSize, '\0') << std::flush;
}

std::int16_t WaveFileCreator::ConvertFloatPcmToShortPcm(float value)
{
    return std::isnan(value) ? 0 : static_cast<std::int16_t>(std::clamp(value * 32767, -32768.0f, 32767.0f));
}

void WaveFileCreator::CapturePcm(std::span<const float> lChannel, std::span<const float> rChannel, int numSamples)
{
    std::string bytes;
    for (int i = 0; i < numSamples; ++i) {
        AppendNumber(bytes, ConvertFloatPcmToShortPcm(lChannel[i]), BytesPerSample);
        if (_numChannels > 1)
            AppendNumber(bytes, ConvertFloatPcmToShortPcm(rChannel[i]), BytesPerSample);
    }
    _file << bytes;
}

void WaveFileCreator::StopAndWrite()
{
    // Moved into a local variable, so that the file is closed even when writing the header throws.
    std::ofstream file = std::move(_file);
    const std::int64_t length = file.tellp();
    constexpr int FormatSize = 16;
    constexpr int PlainPcm = 1;

    std::string header = "RIFF";
    AppendNumber(header, length - 8, 4);
    header += "WAVEfmt ";
    AppendNumber(header, FormatSize, 4);
    AppendNumber(header, PlainPcm, 2);
    AppendNumber(header, _numChannels, 2);
    AppendNumber(header, _samplingRate, 4);
    AppendNumber(header, _numChannels * _samplingRate * BytesPerSample, 4);
    AppendNumber(header, _numbites * _numChannels / 8, 2);
    AppendNumber(header, _numbites, 2);
    header += "data";
    AppendNumber(header, length - HeaderSize, 4);

    file.seekp(0);
    file << header;
    file.close();
}
