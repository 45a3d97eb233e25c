#include "assets/downloads/DownloadModule.h"

#include "assets/downloads/display/EbbingLake.h"
#include "core/Format.h"
#include "engine/app/Clock.h"
#include "engine/graphics/Image.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/SceneManager.h"
#include "ui/NumberExtensions.h"

REGISTER_COMPONENT(DownloadModule, FadeModuleBase);

namespace {

// How long a transfer must have been failing before the player can give up.
constexpr float PatienceSeconds = 20;
// In seconds. A silent download has no display at first. But when it is stuck, and the player has had to wait for this
// long, its display appears.
constexpr float SilentSeconds = 5;
// In seconds. The display of a stuck download closes when nothing has blocked input for this long, because the player
// is then no longer waiting. Shorter gaps do not count: input can be free for a moment while the player is still
// waiting.
constexpr float LongestFreeSeconds = 0.3f;

} // namespace

Task<> DownloadModule::DownloadAsync(std::vector<DownloadFile> targetFiles, int workerCount, bool showUI,
                                     CancelToken token, MissingFiles missingFiles)
{
    if (targetFiles.empty())
        co_return;
    const auto batch = std::make_shared<BatchDownload>(std::move(targetFiles), workerCount, token, missingFiles);
    co_await (showUI ? DisplayAsync(batch, batch->RunAsync(), token, Reason::AskedFor)
                     : RunInSilenceAsync(batch, batch->RunAsync(), token));
}

Task<> DownloadModule::OpenAsync()
{
    return Animate(this, Animated::Alpha(_canvasGroup), 1, FadeTime, {.timeBase = TimeBase::Real});
}

Task<> DownloadModule::CloseAsync()
{
    return Animate(this, Animated::Alpha(_canvasGroup), 0, FadeTime, {.timeBase = TimeBase::Real});
}

Task<> DownloadModule::RunInSilenceAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token)
{
    Owner watch;
    const Task<> stuck = Until(&watch, [batch, seconds = 0.0f]() mutable {
        const bool holdsPlayerUp = batch->CurrentError() && InputBlockController::IsBlocking() && !IsOneAskedFor();
        seconds = holdsPlayerUp ? seconds + Clock::RealDelta() : 0;
        return seconds >= SilentSeconds;
    });
    co_await WhenAny(workers, stuck);
    co_await (workers.IsRunning() ? DisplayAsync(batch, workers, token, Reason::Stuck) : workers);
}

bool DownloadModule::IsOneAskedFor()
{
    return std::ranges::any_of(FindEverywhere<DownloadModule>(),
                               [](const auto& module) { return module->_reason == Reason::AskedFor; });
}

Task<> DownloadModule::DisplayAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token,
                                    Reason reason)
{
    // When the caller has asked for the display, input is blocked here. When the display opens because the download is
    // stuck, other code is already blocking input, and the display closes when input is free again.
    auto block =
        reason == Reason::AskedFor ? InputBlockController::BlockWithUsing() : InputBlockController::DisposeObject();
    const Ref<DownloadModule> module =
        co_await SceneManager::LoadModuleAsync<DownloadModule>([batch, reason](Ref<DownloadModule> opening) {
            opening->_reason = reason;
            opening->ShowProgress(batch->ArrivedSize(), batch->TotalSize());
        });

    // Closes the display before an error is passed on.
    std::exception_ptr error;
    try {
        co_await CatchCancel(module->FollowAsync(batch, workers, token));
    } catch (...) {
        error = std::current_exception();
    }
    if (module)
        co_await SceneManager::UnloadModuleAsync(module);
    if (error)
        std::rethrow_exception(error);
    if (token.IsCancelled())
        co_await CancelHere();
    // The display can close before the download has finished, for example when the screen changes. The button for
    // giving up is then gone too, so the download must not block input any longer. If the download is stuck and the
    // player has to wait for it later, the display opens again.
    block.Dispose();
    co_await RunInSilenceAsync(batch, workers, token);
}

Task<> DownloadModule::FollowAsync(std::shared_ptr<BatchDownload> batch, Task<> workers, CancelToken token)
{
    bool wantsToGiveUp = false;
    const Subscription click = _giveUpButton->OnClick.Add(this, [&wantsToGiveUp] { wantsToGiveUp = true; });
    const OnExit stopListening([click = click] mutable { click.End(); });
    AndroidBackKey::RegisterClickCallback(_giveUpButton);

    std::int64_t farthest = 0;
    float troubleSeconds = 0;
    float freeSeconds = 0;
    do {
        co_await NextFrame(token);
        freeSeconds = IsNeeded() ? 0 : freeSeconds + Clock::RealDelta();
        if (freeSeconds >= LongestFreeSeconds)
            co_return;
        ShowProgress(batch->ArrivedSize(), batch->TotalSize());

        const auto* trouble = batch->CurrentErrorOfAny();
        if (trouble && std::exchange(wantsToGiveUp, false)) {
            const auto reason = *trouble;
            batch->Stop();
            reason.MarkTold();
            throw reason;
        }
        // Only bytes beyond the farthest point so far count as progress. A new attempt begins from 0, and may fail at
        // the same point again.
        if (batch->ArrivedSize() > farthest) {
            farthest = batch->ArrivedSize();
            troubleSeconds = 0;
        } else if (trouble) {
            troubleSeconds += Clock::RealDelta();
        }
        ShowTrouble(trouble);
        _giveUpButton->GetNode()->SetActive(trouble && troubleSeconds >= PatienceSeconds);
    } while (workers.IsRunning());
    co_await workers;
}

// Whether this display must stay open. If a caller has asked for the display, it always stays. If it has opened by
// itself because a download is stuck, it stays only while input is blocked and no caller has asked for another display.
bool DownloadModule::IsNeeded() const
{
    return _reason == Reason::AskedFor || (InputBlockController::IsBlocking() && !IsOneAskedFor());
}

void DownloadModule::ShowTrouble(const Orvel::Network::RequestException* trouble)
{
    const bool isDiskFull = trouble && trouble->Code() == Orvel::Network::RequestException::CannotStore;
    // Several downloads can each have a display, and these displays cover each other. Only the display in front shows
    // the notice. Notices are drawn in front of the input blocker, so the notice of a display further back would cover
    // the displays in front of it.
    _troubleNotice->SetActive(trouble && FindEverywhere<DownloadModule>(WithInactive).back() == this);
    _connectionText->SetActive(!isDiskFull);
    _diskText->SetActive(isDiskFull);
}

void DownloadModule::ShowProgress(std::int64_t arrivedSize, std::int64_t totalSize)
{
    const float fraction = totalSize > 0 ? static_cast<double>(arrivedSize) / totalSize : 1;
    _text->SetText(Format("{0:0}<size=48>%", fraction * 100));
    _sizeText->SetText(NumberExtensions::ToMB(arrivedSize) + " / " + NumberExtensions::ToMB(totalSize));
    _lake->Drain(fraction);

    const auto litCount = std::min(static_cast<std::size_t>(fraction * _gaugeBits.size()), _gaugeBits.size());
    for (; _litCount < litCount; ++_litCount)
        _gaugeBits[_litCount]->SetPicture(*_gaugeSprite);
}
