#include "server/ServerProcess.h"

#include "core/Installation.h"
#include "server/ServerOptions.h"
#include "server/transport/ConsoleSocket.h"

#include <csignal>
#include <cstdio>
#include <spawn.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

namespace Server {

namespace {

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

} // namespace

ServerProcess::ServerProcess(Options options) : _options(std::move(options))
{
    Start();
}

ServerProcess::~ServerProcess()
{
    Kill();
}

std::string ServerProcess::Address() const
{
    return fmt::format("127.0.0.1:{}", _callPort);
}

std::string ServerProcess::WebAddress() const
{
    return fmt::format("https://127.0.0.1:{}", _filePort);
}

std::string ServerProcess::Command(const std::string& line) const
{
    return SendCommand(PrivateFolderIn(_options.DataFolder), line);
}

void ServerProcess::Kill()
{
    if (_child == 0)
        return;
    // The server has nothing to save: whatever it has answered is in its database.
    kill(_child, SIGKILL);
    TEMP_FAILURE_RETRY(waitpid(_child, nullptr, 0));
    _child = 0;
}

void ServerProcess::Start()
{
    Kill();

    std::vector<std::string> arguments{BuildFolder() / "bin" / "yeli", "--serve", "--attached"};
    arguments.insert(arguments.end(), {"--data", _options.DataFolder});
    arguments.insert(arguments.end(), {"--port", fmt::to_string(_callPort), "--file-port", fmt::to_string(_filePort)});
    if (!_options.Resources.empty())
        arguments.insert(arguments.end(), {"--resources", _options.Resources});
    if (_options.Developer)
        arguments.push_back("--developer");

    // The child tells its ports through the lifeline, and ends when our side closes, however that comes about.
    int ends[2] = {-1, -1};
    socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends);
    _lifeline = Descriptor(ends[0], "Cannot start the server");
    _child = Spawn(std::move(arguments), Descriptor(ends[1], "Cannot start the server"));

    const std::string greeting = _lifeline.ReadLine();
    if (std::sscanf(greeting.c_str(), "calls 127.0.0.1:%d files 127.0.0.1:%d", &_callPort, &_filePort) != 2) {
        Kill();
        throw std::runtime_error("The server did not start");
    }
}

} // namespace Server
