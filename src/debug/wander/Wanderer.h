#pragma once

#include "core/Random.h"
#include "debug/robot/Robot.h"
#include "debug/wander/Watchman.h"

// Presses, holds, drags, types and goes back at random, preferring what it has not tried. The same seed takes it the
// same way. A robot plays its lives. Its tasks fail, with its last steps in the message, on whatever the Watchman calls
// a fault.
class Wanderer : public std::enable_shared_from_this<Wanderer> {
public:
    explicit Wanderer(std::uint64_t seed, Watchman::LoggedErrors loggedErrors = Watchman::LoggedErrors::AreFaults)
        : _random(seed), _watchman(loggedErrors)
    {
    }

    Task<> WanderAsync(int steps);
    // As a player would who has had enough: by the back key, and where that does not help, by whatever does.
    Task<> GoHomeAsync();
    // Fails unless the server holds what the client shows.
    Task<> CompareWithServerAsync();
    // At home. A long walk does so by itself after its first thousand steps.
    Task<> MeasureMemoryAsync();

    std::string Report() const;

private:
    struct Target {
        Ref<Node> node;
        Vector2 point;
        std::string name; // the same at every visit of its screen
        bool isWayOn = false;
    };

    std::vector<Target> TargetsWithinReach() const;
    std::optional<Target> Choose(std::vector<Target> targets);
    Task<> StepAsync();
    Task<> UseAsync(Target target);
    Task<> GoBackAsync();
    Task<> WatchRobotAsync();
    Task<> LeaveTitleAsync();
    Task<> AwaitFreeInputAsync();
    Task<> TapAnywhereAsync();
    bool Chance(float share) { return _random.Float() < share; }

    void Note(std::string step);
    void StopAtFault() const;
    [[noreturn]] void Fail(std::string_view reason) const;

    Random _random;
    Watchman _watchman;
    const Robot _robot{{}};
    std::map<std::string, int> _tries;
    std::deque<std::string> _lastSteps;
    int _stepsTaken = 0;
    std::vector<std::string> _memory;
};
