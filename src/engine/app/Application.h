#pragma once

#include "engine/streams/Event.h"

#include <string>

// The running program as a whole. Its events tell real changes only, never the state at the start.
namespace Engine::Application {

extern Event<> BeforeFirstScene;
extern Event<bool> OnFocus;
extern Event<> OnPause;
extern Event<> OnResume;
extern Event<> OnQuit;
extern Event<std::string> OnLink;

bool HasFocus();

// Asks the program's loop to end after this frame. The first exit code counts.
void Quit(int exitCode = 0);
bool IsQuitting();
int ExitCode();

// For the window and for tests. What is reported is told in the next input step.
void ReportFocus(bool hasFocus);
void ReportPaused(bool isPaused);
void ReportLink(std::string link);

// Off screen, and when asked for: the focus is always there, and the program never pauses.
void IgnoreFocus();

// For main: Start tells BeforeFirstScene. Shutdown tells OnQuit, destroys all scenes and cancels all coroutines;
// every later wait ends at once as cancelled.
void Start();
void Shutdown();

// For the frame.
void TellEvents();

} // namespace Engine::Application
