#pragma once

#include <cstdint>
#include <filesystem>
#include <fstream>
#include <span>

// Writes sound into a WAV file, block by block. The samples always have 16 bits. `numbites` only changes what the
// header says, so leave it at 16. Throws when writing fails.
class WaveFileCreator {
public:
    // Creates the file at once, replacing an existing one. When the path has no file ending, ".wav" is appended.
    explicit WaveFileCreator(std::filesystem::path filePath, int numChannels = 2, int samplingRate = 44100,
                             int numbites = 16);

    static std::int16_t ConvertFloatPcmToShortPcm(float value);

    const std::filesystem::path& FileFullPath() const { return _fileFullPath; }
    bool IsOpen() const { return _file.is_open(); }

    // A file with only one channel gets the samples of `lChannel`.
    void CapturePcm(std::span<const float> lChannel, std::span<const float> rChannel, int numSamples);
    // Fills in the header and closes the file.
    void StopAndWrite();

private:
    int _numChannels;
    int _samplingRate;
    int _numbites;
    std::ofstream _file;
    std::filesystem::path _fileFullPath;
};
