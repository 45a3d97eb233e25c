#pragma once

// What dialogs and full-screen pages do alike so that neither they nor their callers are left hanging.

#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

// A frame that was built and never shown goes with the screen for which it was built.
void DiscardWithScreenUnlessShown(Ref<Node> frame);

// Logs an error when a coroutine inside the frame waits for its hiding: it would end there, and cancel its caller.
void ReportWaitForOwnEnd(const Task<>& hiding, const Node& frame);
