#include "core/Log.h"

#include "core/testing/LogCapture.h"

namespace Engine {
namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::StartsWith;

void BreakSomething()
{
    throw std::runtime_error("broken");
}

TEST(Log, ADisabledLineDoesNotEvaluateItsArguments)
{
    const LogCapture log;
    int count = 0;
    Log::SetLevel(LogLevel::Warning);
    LOG_INFO("{}", ++count);
    LOG_WARNING("line {}", ++count);
    EXPECT_THAT(log.Lines(), ElementsAre("line 1"));
}

TEST(Log, AReportShowsWhereTheErrorWasThrown)
{
    std::exception_ptr error;
    try {
        BreakSomething();
    } catch (...) {
        error = std::current_exception();
    }
    EXPECT_ANY_THROW(throw 1);

    const LogCapture log;
    Log::Report(error);
    EXPECT_THAT(log.Lines(), ElementsAre(AllOf(StartsWith("broken\n  at "), HasSubstr("BreakSomething() ["))));
}

TEST(Log, AnErrorThatWasNeverThrownHasNoStackTrace)
{
    EXPECT_ANY_THROW(BreakSomething());
    const LogCapture log;
    Log::Report(std::make_exception_ptr(std::runtime_error("made")));
    EXPECT_THAT(log.Lines(), ElementsAre("made"));
}

TEST(Log, ErrorsInsideTheErrorHookAreOnlyLogged)
{
    const LogCapture log;
    std::vector<std::string> hooked;
    Log::SetErrorHook([&](const std::string& message, const std::string&) {
        hooked.push_back(message);
        RunGuarded([] { throw std::runtime_error("inner"); });
        throw std::runtime_error("hook");
    });
    RunGuarded(BreakSomething);
    RunGuarded([] { throw 1; });
    EXPECT_THAT(hooked, ElementsAre("broken", "Unknown error"));
    EXPECT_EQ(log.Lines().size(), 6);
}

} // namespace
} // namespace Engine
