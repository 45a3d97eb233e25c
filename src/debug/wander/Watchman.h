#pragma once

#include "core/Log.h"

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
    void Look();
    void NoteFault(std::string fault);

    std::set<std::string> _seen;
    double _lastFreeInput;
    Log::Sink _formerSink;
    mutable std::mutex _mutex; // Any thread may log.
    std::optional<std::string> _fault;
};
