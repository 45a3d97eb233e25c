#pragma once

#include "assets/sound/recording/WaveFileCreator.h"
#include "engine/audio/Audio.h"
#include "engine/scene/Component.h"

// Records all sounds of the game into a WAV file. The recording goes on when the screen changes.
class CriAtomRecorderInstance : public Component {
public:
    // Finishes the present file and creates a new one. With a sampling rate of 0, the file has the rate of the mixer.
    // Any other rate is only written into the file's header: the samples are not converted.
    void SetParameters(const std::filesystem::path& filePath, int outPutSamplingRate = 0);
    // Starts recording, if SetParameters() has created a file. Despite its name, this is not a coroutine: the recording
    // begins at once.
    void StartRecordingCoroutine();
    // Stops recording and finishes the file. Does nothing when no recording is running.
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
