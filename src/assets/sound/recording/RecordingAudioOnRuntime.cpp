#include "assets/sound/recording/RecordingAudioOnRuntime.h"

#include "assets/sound/recording/CriAtomRecorderInstance.h"
#include "core/Files.h"
#include "core/Places.h"
#include "engine/app/Clock.h"

REGISTER_COMPONENT(RecordingAudioOnRuntime);

void RecordingAudioOnRuntime::OnWake()
{
    _deviceSavedGameDataPath = Places::Persistent() / BackUpDirectory;
    std::filesystem::create_directories(_deviceSavedGameDataPath);
}

void RecordingAudioOnRuntime::OnRecordStart()
{
    atomRecoder->SetParameters(FreePath());
    atomRecoder->StartRecordingCoroutine();
}

void RecordingAudioOnRuntime::OnRecordStop()
{
    atomRecoder->StopRecording();
}

// Returns a path at which there is no file yet. The file's name contains the time on a twelve-hour clock, so a
// recording from the evening can get the same name as one from the morning. In that case a number is appended.
std::filesystem::path RecordingAudioOnRuntime::FreePath() const
{
    const std::string name = *_fileName + "_" + Clock::LocalNow().ToString("yyyyMMdd_hh_mm_ss");
    std::filesystem::path path = _deviceSavedGameDataPath / (name + ".wav");
    for (int number = 2; FileExists(path); ++number)
        path.replace_filename(fmt::format("{}_{}.wav", name, number));
    return path;
}
