#include "framework/popup/PopupLifetime.h"

#include "core/Log.h"
#include "engine/tasks/Waiters.h"
#include "engine/tasks/Waits.h"
#include "framework/input/PopupUnblocker.h"
#include "framework/popup/PopupObserver.h"
#include "framework/popup/PopupRoot.h"
#include "framework/scene/SceneManager.h"

using Block = InputBlockController::DisposeObject;

namespace {

// Ends the block after some seconds. Otherwise code that builds a popup but never shows it would lock the game.
Task<> GiveBackLaterAsync(std::weak_ptr<Block> block)
{
    constexpr float PatienceSeconds = 10;
    co_await Delay(PatienceSeconds, TimeBase::Real);
    if (const auto held = block.lock())
        held->Dispose();
}

} // namespace

void DestroyWithScreen(Ref<Node> frame)
{
    if (PopupUnblocker::Exists())
        return;
    SceneManager::OnLeaving.Add(frame.Get(), [frame] { Destroy(frame); });
}

void BlockInputUntilShown(Ref<Node> frame)
{
    const auto block = std::make_shared<Block>(InputBlockController::BlockWithUsing());
    // The block ends when any popup is shown, and not only this one, because the player may have to answer another
    // popup first.
    Orvel::Popup::PopupObserver::Instance().OnShowPopup().Subscribe(frame.Get(), [block](auto) { block->Dispose(); });
    GiveBackLaterAsync(block).Forget();
}

void DiscardUnlessShown(Ref<Component> content)
{
    const Ref<Node> frame = content ? content->GetNode()->Root() : nullptr;
    if (frame && !frame->Get<PopupRoot>())
        Destroy(frame);
}

void ReportWaitForOwnEnd(const Task<>& hiding, const Node& frame)
{
    if (IsAwaitedWithin(hiding, frame))
        LOG_ERROR("A popup awaits its own HideAsync. The code after this co_await never runs, because the popup is "
                  "destroyed first. Call Forget() on the task, or use PopupAnswer.");
}
