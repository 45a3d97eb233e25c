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

// The name tells the time on the twelve-hour clock, so an evening can meet the file of its morning.
std::filesystem::path RecordingAudioOnRuntime::FreePath() const
{
    const std::string name = *_fileName + "_" + Clock::LocalNow().ToString("yyyyMMdd_hh_mm_ss");
    std::filesystem::path path = _deviceSavedGameDataPath / (name + ".wav");
    for (int number = 2; FileExists(path); ++number)
        path.replace_filename(fmt::format("{}_{}.wav", name, number));
    return path;
}
