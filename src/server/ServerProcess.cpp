#include "server/ServerProcess.h"

#include "core/Installation.h"
#include "core/Log.h"
#include "server/ServerOptions.h"
#include "server/transport/ConsoleSocket.h"

#include <csignal>
#include <cstring>
#include <spawn.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

namespace Server {

namespace {

constexpr auto PauseBetweenRevivals = std::chrono::seconds(3);
constexpr timeval LongestShutdown{.tv_sec = 20};

pid_t Spawn(std::vector<std::string> arguments, const Descriptor& inputAndOutput)
{
    std::vector<char*> pointers;
    for (std::string& argument : arguments)
        pointers.push_back(argument.data());
    pointers.push_back(nullptr);

    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, inputAndOutput.Number(), STDIN_FILENO);
    posix_spawn_file_actions_adddup2(&actions, inputAndOutput.Number(), STDOUT_FILENO);
    posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);
    pid_t child = 0;
    const int error = posix_spawn(&child, pointers.front(), &actions, nullptr, pointers.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    if (error != 0)
        throw std::system_error(error, std::generic_category(), "Cannot start " + arguments.front());
    return child;
}

std::string DescribeEnd(int status)
{
    return WIFSIGNALED(status) ? strsignal(WTERMSIG(status)) : fmt::format("exit code {}", WEXITSTATUS(status));
}

} // namespace

ServerProcess::ServerProcess(Options options) : _options(std::move(options))
{
    Start();
}

ServerProcess::~ServerProcess()
{
    Kill();
}

std::filesystem::path ServerProcess::Executable()
{
    return BuildFolder() / "bin" / "yeli-server";
}

std::string ServerProcess::Address() const
{
    return fmt::format("127.0.0.1:{}", _callPort.Number());
}

std::string ServerProcess::WebAddress() const
{
    return fmt::format("https://127.0.0.1:{}", _filePort.Number());
}

std::string ServerProcess::Command(const std::string& line) const
{
    return SendCommand(PrivateFolderIn(_options.DataFolder), line);
}

void ServerProcess::KeepAlive()
{
    int status = 0;
    if (_child != 0 && waitpid(_child, &status, WNOHANG) == _child) {
        _child = 0;
        fmt::print(stderr, "The game's server has crashed ({}), and is being restarted.\n", DescribeEnd(status));
    }
    const auto now = std::chrono::steady_clock::now();
    if (_child != 0 || now < _nextRevival)
        return;

    _nextRevival = now + PauseBetweenRevivals;
    RunGuarded([this] { Start(); });
}

void ServerProcess::Stop()
{
    if (_child == 0)
        return;
    // The server ends when this end of the lifeline is closed for writing. ReadAll() waits until the server has ended,
    // but not longer than LongestShutdown.
    setsockopt(_lifeline.Number(), SOL_SOCKET, SO_RCVTIMEO, &LongestShutdown, sizeof LongestShutdown);
    shutdown(_lifeline.Number(), SHUT_WR);
    _lifeline.ReadAll();
    Kill();
}

void ServerProcess::Kill()
{
    if (_child == 0)
        return;
    // The server has nothing left to save, because it stores all changes of a call before it answers.
    kill(_child, SIGKILL);
    TEMP_FAILURE_RETRY(waitpid(_child, nullptr, 0));
    _child = 0;
}

void ServerProcess::Start()
{
    Kill();

    std::vector<std::string> arguments{Executable(), "--attached"};
    arguments.insert(arguments.end(), {"--data", _options.DataFolder});
    arguments.insert(arguments.end(), {"--port", fmt::to_string(_callPort.Number())});
    arguments.insert(arguments.end(), {"--file-port", fmt::to_string(_filePort.Number())});
    if (!_options.Resources.empty())
        arguments.insert(arguments.end(), {"--resources", _options.Resources});
    if (_options.Developer)
        arguments.push_back("--developer");

    // The lifeline is the server's standard input and output. The server writes a line when it is ready, and ends when
    // our side of the lifeline is closed. That happens even if this process is killed.
    int ends[2] = {-1, -1};
    socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends);
    _lifeline = Descriptor(ends[0], "Cannot start the server");
    _child = Spawn(std::move(arguments), Descriptor(ends[1], "Cannot start the server"));

    if (const std::string greeting = _lifeline.ReadLine(); !greeting.starts_with("calls ")) {
        Kill();
        throw std::runtime_error("The server did not start. " + greeting);
    }
}

} // namespace Server
