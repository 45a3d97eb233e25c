#include "assets/sound/recording/CriAtomRecorderInstance.h"

#include "engine/base/OnExit.h"
#include "engine/scene/Scenes.h"

REGISTER_COMPONENT(CriAtomRecorderInstance);

void CriAtomRecorderInstance::OnStart()
{
    KeepForever(GetNode());
}

void CriAtomRecorderInstance::SetParameters(const std::filesystem::path& filePath, int outPutSamplingRate)
{
    StopAndWrite();
    _waveFileCreator.emplace(filePath, 2, outPutSamplingRate != 0 ? outPutSamplingRate : SampleRate, 16);
}

void CriAtomRecorderInstance::StartRecordingCoroutine()
{
    if (!IsRecording() && _waveFileCreator && _waveFileCreator->IsOpen())
        _capture = Audio::Capture(this, [this](Audio::CaptureBlock block) { PcmCapture(block); });
}

void CriAtomRecorderInstance::StopRecording()
{
    if (IsRecording())
        StopAndWrite();
}

std::optional<std::filesystem::path> CriAtomRecorderInstance::GetCreatedFileFullPath() const
{
    return _waveFileCreator ? std::optional(_waveFileCreator->FileFullPath()) : std::nullopt;
}

void CriAtomRecorderInstance::StopAndWrite()
{
    _capture.End();
    if (_waveFileCreator && _waveFileCreator->IsOpen())
        _waveFileCreator->StopAndWrite();
}

void CriAtomRecorderInstance::PcmCapture(Audio::CaptureBlock block)
{
    std::array<float, Audio::CaptureBlockSamples> left;
    std::array<float, Audio::CaptureBlockSamples> right;
    std::ranges::transform(block, left.begin(), &StereoSample::Left);
    std::ranges::transform(block, right.begin(), &StereoSample::Right);

    // When writing fails, for example because the disk is full, the recording ends. Otherwise every following block
    // would log the same error.
    OnExit giveUp([this] { _capture.End(); });
    _waveFileCreator->CapturePcm(left, right, Audio::CaptureBlockSamples);
    giveUp.Cancel();
}
