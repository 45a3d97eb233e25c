#pragma once

#include "core/Random.h"
#include "debug/robot/Robot.h"
#include "debug/wander/Watchman.h"

// Plays the game at random: presses, holds, drags, types and goes back, and prefers what it has not tried yet. The same
// seed leads to the same steps. A robot plays the lives. When the Watchman has noted a fault, the tasks fail, and the
// message lists the last steps.
class Wanderer : public std::enable_shared_from_this<Wanderer> {
public:
    explicit Wanderer(std::uint64_t seed, Watchman::LoggedErrors loggedErrors = Watchman::LoggedErrors::AreFaults)
        : _random(seed), _watchman(loggedErrors)
    {
    }

    Task<> WanderAsync(int steps);
    // Returns home, mostly by the back key. Where the key does not help, the wanderer presses whatever can be reached.
    Task<> GoHomeAsync();
    // Fails when the player's data in the client differs from that on the server.
    Task<> CompareWithServerAsync();
    // Goes home, measures how much memory is in use, and adds the value to the report. WanderAsync() also does this
    // after its first thousand steps. Another call at the end of a long walk then shows whether the memory keeps
    // growing.
    Task<> MeasureMemoryAsync();

    std::string Report() const;

private:
    struct Target {
        Ref<Node> node;
        Vector2 point;
        std::string name; // the same at every visit of the screen
        bool isNextStep = false;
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
