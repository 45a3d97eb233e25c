#pragma once

#include "engine/scene/Component.h"

class CriAtomRecorderInstance;

// What the two controls of a recording call: it names each file after the time at which it began.
class RecordingAudioOnRuntime : public Component {
public:
    // Below the persistent folder.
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
