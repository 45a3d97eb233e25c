#pragma once

#include "engine/scene/Component.h"

class CriAtomRecorderInstance;

// Starts and stops recordings, for the two buttons that control them. The name of each file contains the time at which
// its recording began.
class RecordingAudioOnRuntime : public Component {
public:
    // The folder for the recordings, relative to the persistent folder.
    static constexpr std::string_view BackUpDirectory = "SavedGameData";

    void OnRecordStart();
    void OnRecordStop();

    Wired<CriAtomRecorderInstance> atomRecoder{this, "atomRecoder"};

protected:
    void OnWake() override;

private:
    std::filesystem::path FreePath() const;

    Setting<std::string> _fileName{this, "fileName", "recordedaudio"};
    std::filesystem::path _deviceSavedGameDataPath;
};
