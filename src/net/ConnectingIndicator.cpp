#include "net/ConnectingIndicator.h"

#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/SceneManager.h"

REGISTER_COMPONENT(ConnectingIndicator, Component);

namespace {

constexpr float FadeStart = 0.1f;
constexpr float FadeSeconds = 0.2f;
// In seconds. When the player waits for a file, the indicator appears this much later than for a call. By then, most
// screens and popups have opened, even those that have to download their pictures first.
constexpr float PatienceWithFiles = 0.6f;
// In seconds. A shorter pause between two files does not hide the indicator.
constexpr float LongestGap = 0.25f;
constexpr float LowestBar = 10;
constexpr float HighestBar = 36;
constexpr float RadiansPerSecond = 8;
constexpr float RadiansBetweenBars = 1.1f;

} // namespace

void ConnectingIndicator::SetCalling(bool isCalling)
{
    _isCalling = isCalling;
    _canvas->SetEnabled(isCalling);
}

bool ConnectingIndicator::IsHeldUpByFile()
{
    const auto revisions = RevisionManager::Instance();
    _secondsWithoutFile = revisions && revisions->IsAwaited() ? 0 : _secondsWithoutFile + Clock::RealDelta();
    // Files do not bring up the indicator while the DownloadModule is open, because that module shows a gauge of its
    // own in the same place.
    return _secondsWithoutFile < LongestGap && InputBlockController::IsBlocking()
           && !SceneManager::GetModule<DownloadModule>();
}

void ConnectingIndicator::UpdateLate()
{
    const bool isHeldUp = IsHeldUpByFile();
    _canvas->SetEnabled(_isCalling || isHeldUp);
    _shownSeconds = _canvas->IsEnabled() ? _shownSeconds + Clock::RealDelta() : -PatienceWithFiles;
    if (_isCalling)
        _shownSeconds = std::max(_shownSeconds, 0.0f);
    _group->SetAlpha(Clamp((_shownSeconds - FadeStart) / FadeSeconds, 0.0f, 1.0f));
    if (_shownSeconds < FadeStart)
        return;

    float phase = _shownSeconds * RadiansPerSecond;
    for (const Ref<Rect>& bar : _bars) {
        bar->SetHeight(Lerp(LowestBar, HighestBar, (1 + std::sin(phase)) / 2));
        phase -= RadiansBetweenBars;
    }
}
