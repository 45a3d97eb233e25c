#pragma once

// What dialogs and full-screen pages do alike so that neither they nor their callers are left hanging.

#include "engine/base/OnExit.h"
#include "engine/layout/Template.h"
#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

// A frame that was built and never shown goes with the screen for which it was built.
void DiscardWithScreenUnlessShown(Ref<Node> frame);

// The content within its frame, neither of them shown yet.
template <class Frame, class Content>
Ref<Content> MakeFramed(const Template<Frame>& frameLayout, const Template<Content>& contentLayout)
{
    const Ref<Frame> frame = Instantiate(frameLayout);
    OnExit discardFrame([frame] { Destroy(frame); });
    const Ref<Content> content = Instantiate(contentLayout, frame->GetNode());
    frame->SetContent(content);
    discardFrame.Never();
    DiscardWithScreenUnlessShown(frame->GetNode());
    return content;
}

// Logs an error when a coroutine inside the frame waits for its hiding: it would end there, and cancel its caller.
void ReportWaitForOwnEnd(const Task<>& hiding, const Node& frame);
