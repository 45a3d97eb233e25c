#include "server/Serve.h"

#include "core/Log.h"
#include "server/GameServer.h"
#include "server/ServerOptions.h"
#include "server/calls/UnaryCalls.h"
#include "server/rooms/HubConnection.h"
#include "server/system/Descriptor.h"
#include "server/system/MainLoop.h"
#include "server/transport/CallListener.h"
#include "server/transport/Certificates.h"
#include "server/transport/ConsoleSocket.h"
#include "server/transport/FileListener.h"
#include "shared/streaminghub/IMultiLiveHub.h"

#include <csignal>
#include <cstdio>
#include <fcntl.h>
#include <sys/file.h>
#include <thread>
#include <unistd.h>

namespace Server {

namespace {

using namespace std::chrono_literals;

void EndWithInput()
{
    std::thread([] {
        Descriptor(STDIN_FILENO, "input").ReadAll();
        std::_Exit(EXIT_SUCCESS);
    }).detach();
}

// Makes the folder, for its owner alone, and keeps other servers out of it.
Descriptor TakeFolder(const std::filesystem::path& folder)
{
    create_directories(folder);
    permissions(folder, std::filesystem::perms::owner_all);
    Descriptor lock(open(folder.c_str(), O_RDONLY | O_CLOEXEC), folder.native());

    // The server of a game that was just killed may need a moment to notice.
    for (auto waited = 0ms; flock(lock.Number(), LOCK_EX | LOCK_NB) != 0; waited += 20ms) {
        if (waited > 3s)
            throw std::runtime_error("Another server uses " + folder.string());
        std::this_thread::sleep_for(20ms);
    }
    return lock;
}

[[noreturn]] void Run(const ServerOptions& options)
{
    std::signal(SIGPIPE, SIG_IGN);
    Log::SetSink([](LogLevel, std::string_view line) { fmt::print(stderr, "[server] {}\n", line); });
    if (options.Attached)
        EndWithInput();

    const auto folder = PrivateFolderIn(options.DataFolder);
    const Descriptor lock = TakeFolder(folder);
    const auto certificates = Certificates::LoadOrMake(options.DataFolder / "roots.pem", folder);

    MainLoop loop;
    GameServer server(
        {.DatabaseFile = folder / "game.sqlite",
         .Resources = options.Resources,
         .Developer = options.Developer,
         .Schedule = [&](double seconds, MainLoop::Job job) { loop.PostAfter(seconds, std::move(job)); }});

    const auto makePage = [&](const std::string& path, const PageParameters& parameters) {
        return loop.Ask([&] { return server.MakePage(path, parameters); });
    };
    const int filePort =
        ListenForDownloads(certificates, options.FilePort, {options.Resources, makePage}, server.PlannedFaults());
    server.Settings().WebAddress = fmt::format("https://127.0.0.1:{}", filePort);

    const int callPort = ListenForCalls(loop, certificates, options.CallPort, [&](std::shared_ptr<IncomingCall> call) {
        if (call->Head().Path == Shared::StreamingHub::IMultiLiveHub::Path)
            HubConnection::Serve(server, std::move(call));
        else
            ServeUnaryCall(server, std::move(call));
    });
    ListenForCommands(loop, folder, [&](const std::string& line) { return server.RunCommand(line); });

    fmt::print("calls 127.0.0.1:{} files 127.0.0.1:{}\n", callPort, filePort);
    std::fflush(stdout);
    loop.Run();
}

} // namespace

int Serve(std::span<const std::string> arguments)
{
    try {
        const auto options = ServerOptions::Parse(arguments);
        if (options.Command.empty())
            Run(options);
        fmt::print("{}", SendCommand(PrivateFolderIn(options.DataFolder), options.Command));
        return EXIT_SUCCESS;
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return EXIT_FAILURE;
    }
}

} // namespace Server
