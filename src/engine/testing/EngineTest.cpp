#include "engine/testing/EngineTest.h"

#include "core/Places.h"
#include "engine/app/Application.h"

#include <chrono>
#include <cmath>
#include <iostream>
#include <thread>

namespace Engine {

namespace {

[[noreturn]] void GiveUp(float seconds)
{
    throw std::runtime_error(
        fmt::format("Still waiting after {} seconds. Open waits:\n{}", seconds, DescribeOpenWaits()));
}

} // namespace

EngineTest::EngineTest()
{
    _formerSink = Log::SetSink([this](LogLevel level, std::string_view line) {
        const std::lock_guard lock(_errorsMutex);
        if (level == LogLevel::Error)
            _errors.emplace_back(line);
        else
            std::cerr << line << '\n';
    });
    Places::Data();
    Clock::SetSteppedDate(StartDate(), TimeSpan::FromHours(8));
}

EngineTest::~EngineTest()
{
    Application::Shutdown();
    Log::SetSink(std::move(_formerSink));
    for (const std::string& error : TakeErrors())
        ADD_FAILURE() << "An error was logged: " << error;
}

// Hooks and scope guards that run during the shutdown may use members of a derived fixture. So the engine is shut down
// here, before those members are destroyed.
void EngineTest::TearDown()
{
    Application::Shutdown();
}

void EngineTest::StepSeconds(float seconds)
{
    Step(static_cast<int>(std::ceil((seconds - Clock::Tolerance) * Clock::TargetRate())));
}

void EngineTest::StepUntil(const std::function<bool()>& condition, float timeLimit)
{
    const double deadline = Clock::RealTime() + timeLimit;
    while (!condition()) {
        if (Clock::RealTime() >= deadline)
            GiveUp(timeLimit);
        Step();
    }
}

void EngineTest::StepUntilArrived(const std::function<bool()>& condition, float realTimeLimit)
{
    const auto deadline = std::chrono::steady_clock::now() + std::chrono::duration<double>(realTimeLimit);
    while (!condition()) {
        if (std::chrono::steady_clock::now() >= deadline)
            GiveUp(realTimeLimit);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Step();
    }
}

std::vector<std::string> EngineTest::TakeErrors()
{
    const std::lock_guard lock(_errorsMutex);
    return std::exchange(_errors, {});
}

void EngineTest::ExpectError(std::string_view text)
{
    const std::lock_guard lock(_errorsMutex);
    if (std::erase_if(_errors, [text](const std::string& error) { return error.contains(text); }) == 0)
        ADD_FAILURE() << "No error with \"" << text << "\" was logged";
}

} // namespace Engine
