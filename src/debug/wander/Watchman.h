#pragma once

#include "core/Log.h"
#include "framework/scene/IModule.h"

#include <mutex>

// Watches the game in every frame while the Wanderer plays it. It notes which screens and popups have come up, and the
// first fault: something that must never happen, such as a logged error.
class Watchman : public Owner {
public:
    enum class LoggedErrors { AreFaults, AreExpected };

    explicit Watchman(LoggedErrors loggedErrors);
    ~Watchman();

    std::optional<std::string> Fault() const;

    // Lists the screens and popups that have not appeared. The last line tells how many have appeared.
    std::string Report(int steps) const;

private:
    // An open popup and the screen to which it belongs. CheckPopups() fills in the screen when no change of screen is
    // running any more.
    struct OpenPopup {
        Ref<Component> Frame;
        std::string Name;
        double ShownAt;
        Ref<IModule> Screen{};
        std::string ScreenName{};
    };

    void NotePopup(Ref<Component> frame);
    void CheckKeys();
    void Look();
    void CheckPopups();
    void CheckBackKey();
    void CheckBackButton();
    void NoteFault(std::string fault);

    std::set<std::string> _seen;
    std::vector<OpenPopup> _popups;
    double _lastFreeInput;
    std::optional<double> _lastChange;
    Ref<IModule> _screenToLeave; // the screen that should close now, because the back key has pressed its back button
    int _timesBackInVain = 0;
    Log::Sink _formerSink;
    mutable std::mutex _mutex; // guards _fault, because any thread may log an error
    std::optional<std::string> _fault;
};
