#pragma once

// Functions that dialogs and full-screen pages share. They make sure that a popup is cleaned up even if it is never
// shown or never answered, and that its caller does not wait forever.

#include "engine/base/OnExit.h"
#include "engine/layout/Template.h"
#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

// Destroys a popup, whether it is shown or not, when the player leaves the screen over which it was built. So a popup
// with a link does not cover the screen to which the link leads.
//
// While a new screen is loading, the previous screen is still open. So a popup that the new screen builds during this
// time is destroyed when the new screen opens. The new screen must wait for the player's answer before it goes on
// loading, or build the popup only after it has opened.
//
// A popup that is built while a PopupUnblocker exists belongs to no screen, and stays.
void DestroyWithScreen(Ref<Node> frame);

// Blocks input until this or another popup is shown, so that a second press cannot open a second popup. If no popup is
// shown, the block ends after some seconds.
void BlockInputUntilShown(Ref<Node> frame);

// Destroys the popup with this content if it has not been shown. Use this function when a popup has been built, but is
// not needed after all.
void DiscardUnlessShown(Ref<Component> content);

// Puts a new content into a new frame, and returns the content. Neither is shown yet.
template <class Frame, class Content>
Ref<Content> MakeFramed(const Template<Frame>& frameLayout, const Template<Content>& contentLayout)
{
    const Ref<Frame> frame = Instantiate(frameLayout);
    OnExit discardFrame([frame] { Destroy(frame); });
    const Ref<Content> content = Instantiate(contentLayout, frame->GetNode());
    frame->SetContent(content);
    discardFrame.Cancel();
    DestroyWithScreen(frame->GetNode());
    BlockInputUntilShown(frame->GetNode());
    return content;
}

// Logs an error if a coroutine that belongs to the popup awaits `hiding`, the task that destroys the popup. Such a
// coroutine is destroyed together with the popup. So the code after its `co_await` would never run, and its caller
// would be cancelled. `frame` is the popup's window.
void ReportWaitForOwnEnd(const Task<>& hiding, const Node& frame);
