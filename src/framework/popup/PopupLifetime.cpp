#include "framework/popup/PopupLifetime.h"

#include "core/Log.h"
#include "engine/tasks/Waiters.h"
#include "framework/scene/SceneManager.h"

void DiscardWithScreenUnlessShown(Ref<Node> frame)
{
    // One that is built during a change belongs to the screen that is coming.
    SceneManager::OnOpened.Add(frame.Get(), [frame, isForThisScreen = SceneManager::IsLoading()] mutable {
        const bool wasShown = frame->Parent() != nullptr;
        if (!std::exchange(isForThisScreen, false) && !wasShown)
            Destroy(frame);
    });
}

void ReportWaitForOwnEnd(const Task<>& hiding, const Node& frame)
{
    if (IsAwaitedWithin(hiding, frame))
        LOG_ERROR("A popup waits for its own HideAsync and never gets past it. Forget that task, or use PopupAnswer.");
}
