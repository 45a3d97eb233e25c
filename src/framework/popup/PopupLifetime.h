#pragma once

// What dialogs and full-screen pages do alike so that neither they nor their callers are left hanging.

#include "engine/base/OnExit.h"
#include "engine/layout/Template.h"
#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

// A frame goes with the screen over which it was built, shown or not, before the next one opens: whoever follows a link
// in it is to see where that leads. So a screen that is on its way waits for the answer there, or keeps what it has to
// say until it is open. A question for which there is a RoomToAnswer belongs to no screen.
void LeaveWithScreen(Ref<Node> frame);

// From the press that opens a popup until that is there, no other press counts: it would open a second one.
void BlockInputUntilShown(Ref<Node> frame);

// For one that was given up before it was shown.
void DiscardUnlessShown(Ref<Component> content);

// The content within its frame, neither of them shown yet.
template <class Frame, class Content>
Ref<Content> MakeFramed(const Template<Frame>& frameLayout, const Template<Content>& contentLayout)
{
    const Ref<Frame> frame = Instantiate(frameLayout);
    OnExit discardFrame([frame] { Destroy(frame); });
    const Ref<Content> content = Instantiate(contentLayout, frame->GetNode());
    frame->SetContent(content);
    discardFrame.Never();
    LeaveWithScreen(frame->GetNode());
    BlockInputUntilShown(frame->GetNode());
    return content;
}

// Logs an error when a coroutine inside the frame waits for its hiding: it would end there, and cancel its caller.
void ReportWaitForOwnEnd(const Task<>& hiding, const Node& frame);
