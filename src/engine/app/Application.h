#pragma once

#include "engine/streams/Event.h"

#include <string>

// The running program as a whole. OnFocus, OnPause and OnResume report only changes, so they are not raised for the
// state at the start.
namespace Engine::Application {

extern Event<> BeforeFirstScene;
extern Event<bool> OnFocus;
extern Event<> OnPause;
extern Event<> OnResume;
extern Event<> OnQuit;
extern Event<std::string> OnLink;

bool HasFocus();

// Ends the program after this frame. Further calls have no effect, so the first exit code is used.
void Quit(int exitCode = 0);
bool IsQuitting();
int ExitCode();

// The window reports when the focus changes, and when the game is paused or resumed. LinkInbox reports links. Tests and
// developer tools call these functions too. OnFocus, OnPause, OnResume and OnLink are raised in the next
// FrameStep::Input.
void ReportFocus(bool hasFocus);
void ReportPaused(bool isPaused);
void ReportLink(std::string link);

// From now on the program always counts as having the focus, and never pauses. Used when the game runs without a
// window, or when the user has asked for it.
void IgnoreFocus();

// Call Start() once at the start of the program, and Shutdown() once at its end. Start() raises BeforeFirstScene.
// Shutdown() raises OnQuit, destroys all scenes and cancels all coroutines. A wait that begins after that, for example
// with NextFrame(), is cancelled at once.
void Start();
void Shutdown();

// Raises the events that have been reported. Only Frame::Run calls this.
void RaiseEvents();

} // namespace Engine::Application
