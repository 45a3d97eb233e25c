#pragma once

#include "core/Log.h"
#include "framework/scene/IModule.h"

#include <mutex>

// Looks over the wanderer's shoulder in every frame: notes the screens and popups that come up, and the first thing
// that must never happen.
class Watchman : public Owner {
public:
    enum class LoggedErrors { AreFaults, AreExpected };

    explicit Watchman(LoggedErrors loggedErrors);
    ~Watchman();

    std::optional<std::string> Fault() const;

    // The names of what has not come up, and a last line that counts what has.
    std::string Report(int steps) const;

private:
    // A popup, with the screen over which it first came to rest.
    struct Box {
        Ref<Component> Frame;
        std::string Name;
        double ShownAt;
        Ref<IModule> Screen{};
        std::string ScreenName{};
    };

    void NoteBox(Ref<Component> frame);
    void LookAtKeys();
    void Look();
    void LookAtBoxes();
    void LookAtBackKey();
    void LookAtWayBack();
    void NoteFault(std::string fault);

    std::set<std::string> _seen;
    std::vector<Box> _boxes;
    double _lastFreeInput;
    std::optional<double> _lastChange;
    Ref<IModule> _screenToLeave; // whose back button the key has pressed
    int _timesBackInVain = 0;
    Log::Sink _formerSink;
    mutable std::mutex _mutex; // Any thread may log.
    std::optional<std::string> _fault;
};
