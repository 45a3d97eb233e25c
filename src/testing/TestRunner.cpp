// The main function of every test program. Each test runs in a process of its own, and several run at the same time. So
// no test sees the static variables of another, and a test that crashes or hangs fails alone. With --gtest_filter=… the
// tests run in this process instead, which suits a debugger.

#include <csignal>
#include <cstdio>
#include <fnmatch.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

#include "core/Random.h"

namespace {

constexpr unsigned TimeLimitSeconds = 300;
constexpr double SlowSeconds = __has_feature(address_sanitizer) ? 30 : 5;
constexpr int SkippedStatus = 77;
constexpr int NoTestStatus = 125; // when no test was selected; git bisect skips a commit with this exit status

struct Running {
    std::string name;
    std::FILE* output;
    std::filesystem::path temporaryFolder;
};

struct Tally {
    int passed = 0;
    int failed = 0;
    int skipped = 0;
};

std::optional<std::string> OptionOf(std::span<char* const> arguments, std::string_view prefix)
{
    for (std::string_view argument : arguments)
        if (argument.starts_with(prefix))
            return std::string(argument.substr(prefix.size()));
    return std::nullopt;
}

// Returns the path below src, with a slash in front. Because of the slash, a search for "/core" does not find "score".
std::string_view PathBelowSources(std::string_view file)
{
    return file.substr(file.rfind("src/") + 3);
}

std::vector<std::string> SelectTests(const std::string& path, const std::string& pattern)
{
    std::vector<std::string> names;
    const auto& tests = *testing::UnitTest::GetInstance();
    for (int s = 0; s < tests.total_test_suite_count(); ++s) {
        const auto& suite = *tests.GetTestSuite(s);
        for (int t = 0; t < suite.total_test_count(); ++t) {
            const auto& test = *suite.GetTestInfo(t);
            auto name = fmt::format("{}.{}", suite.name(), test.name());
            if (PathBelowSources(test.file()).contains("/" + path) && fnmatch(pattern.c_str(), name.c_str(), 0) == 0)
                names.push_back(std::move(name));
        }
    }
    return names;
}

// Ends the process. A regular exit is needed only for the search for memory leaks. Without that search, the exit is cut
// short, because unloading a hundred libraries takes longer than most tests.
[[noreturn]] void End(int status)
{
#if __has_feature(address_sanitizer)
    std::exit(status);
#else
    std::fflush(nullptr);
    std::_Exit(status);
#endif
}

[[noreturn]] void RunInChild(const Running& test)
{
    setpgid(0, 0);
    prctl(PR_SET_PDEATHSIG, SIGKILL);
    dup2(fileno(test.output), STDOUT_FILENO);
    dup2(fileno(test.output), STDERR_FILENO);
    setenv("TMPDIR", test.temporaryFolder.c_str(), 1);
    alarm(TimeLimitSeconds);

    GTEST_FLAG_SET(filter, test.name);
    const int status = RUN_ALL_TESTS();
    const bool skipped = testing::UnitTest::GetInstance()->skipped_test_count() > 0;
    End(status == 0 && skipped ? SkippedStatus : status);
}

std::pair<pid_t, Running> Start(const std::string& name)
{
    std::string folder = std::filesystem::temp_directory_path() / "yeli-test-XXXXXX";
    Running test{name, std::tmpfile(), mkdtemp(folder.data()) ? folder : ""};
    std::fflush(nullptr);
    const pid_t child = test.output && !test.temporaryFolder.empty() ? fork() : -1;
    if (child < 0)
        throw std::system_error(errno, std::generic_category(), "cannot start " + name);
    if (child == 0)
        RunInChild(test);
    return {child, test};
}

void PrintOutput(std::FILE* output)
{
    std::rewind(output);
    for (char line[4096]; std::fgets(line, sizeof line, output);)
        std::fputs(line, stdout);
}

double SecondsOf(timeval time)
{
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_usec) / 1e6;
}

void Finish(const Running& test, int status, const rusage& usage, Tally& tally)
{
    if (WIFEXITED(status) && WEXITSTATUS(status) == 0) {
        ++tally.passed;
    } else if (WIFEXITED(status) && WEXITSTATUS(status) == SkippedStatus) {
        ++tally.skipped;
    } else {
        ++tally.failed;
        const char* cause = !WIFSIGNALED(status)          ? "failed"
                            : WTERMSIG(status) == SIGALRM ? "took too long, and was stopped"
                                                          : strsignal(WTERMSIG(status));
        fmt::print("\n--- {}: {}\n", test.name, cause);
        PrintOutput(test.output);
    }

    if (const double seconds = SecondsOf(usage.ru_utime) + SecondsOf(usage.ru_stime); seconds > SlowSeconds)
        fmt::print("slow: {} took {:.1f} s of processor time\n", test.name, seconds);

    std::fclose(test.output);
    std::error_code ignored;
    remove_all(test.temporaryFolder, ignored);
}

Tally RunSideBySide(const std::vector<std::string>& names)
{
    const std::size_t places = std::max(2u, std::thread::hardware_concurrency());
    Tally tally;
    std::map<pid_t, Running> running;
    for (auto next = names.begin(); next != names.end() || !running.empty();) {
        if (next != names.end() && running.size() < places) {
            running.insert(Start(*next++));
            continue;
        }
        int status = 0;
        rusage usage{};
        if (auto ended = running.extract(wait3(&status, 0, &usage))) {
            kill(-ended.key(), SIGKILL); // ends all processes that the test has left running
            Finish(ended.mapped(), status, usage, tally);
        }
    }
    return tally;
}

} // namespace

int main(int count, char** values)
{
    const std::vector<char*> given(values, values + count);
    const bool inThisProcess = OptionOf(given, "--gtest_").has_value();
    if (!inThisProcess)
        GTEST_FLAG_SET(brief, true);
    testing::InitGoogleMock(&count, values);
    Random::Shared() = Random();
    if (inThisProcess)
        return RUN_ALL_TESTS();

    const auto names = SelectTests(OptionOf(given, "--path=").value_or(""), OptionOf(given, "--only=").value_or("*"));
    const Tally tally = RunSideBySide(names);
    fmt::print("{}: {} passed, {} failed{}\n", std::filesystem::path(given[0]).filename().string(), tally.passed,
               tally.failed, tally.skipped > 0 ? fmt::format(", {} skipped", tally.skipped) : "");
    return names.empty() ? NoTestStatus : tally.failed == 0 ? 0 : 1;
}
