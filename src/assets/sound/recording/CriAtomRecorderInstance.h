#pragma once

#include "assets/sound/recording/WaveFileCreator.h"
#include "engine/audio/Audio.h"
#include "engine/scene/Component.h"

// Writes all that the game plays into a WAV file. It outlives changes of screen.
class CriAtomRecorderInstance : public Component {
public:
    // Creates the file, after finishing the one before. A rate of 0 is the mixer's own.
    void SetParameters(const std::filesystem::path& filePath, int outPutSamplingRate = 0);
    // Records from now on, if a file is open: cue sheets load at once, so there is nothing to wait for.
    void StartRecordingCoroutine();
    // Does nothing unless it is recording.
    void StopRecording();

    bool IsRecording() const { return _capture.IsActive(); }
    std::optional<std::filesystem::path> GetCreatedFileFullPath() const;

protected:
    void OnStart() override;
    void OnInactive() override { StopAndWrite(); }

private:
    void StopAndWrite();
    void PcmCapture(Audio::CaptureBlock block);

    std::optional<WaveFileCreator> _waveFileCreator;
    Subscription _capture;
};
