#include "server/Serve.h"

#include "core/Log.h"
#include "server/GameServer.h"
#include "server/ServerOptions.h"
#include "server/calls/UnaryCalls.h"
#include "server/rooms/HubConnection.h"
#include "server/store/StoreError.h"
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
#include <sys/resource.h>
#include <thread>
#include <unistd.h>

namespace Server {

namespace {

using namespace std::chrono_literals;

constexpr double SecondsBetweenCheckpoints = 30;

using End = std::function<void()>;

void EndInOrder(MainLoop& loop, Database& store, const std::filesystem::path& folder)
{
    loop.Post([&] {
        RemoveConsole(folder);
        try {
            store.Checkpoint();
        } catch (const std::exception& error) {
            LOG_ERROR("The last changes are still in game.sqlite-wal, so a backup made before the server's next start "
                      "must include this file: {}",
                      error.what());
        }
        std::_Exit(EXIT_SUCCESS);
    });
}

void EndWithInput(End end)
{
    std::thread([end] {
        Descriptor(STDIN_FILENO, "input").ReadAll();
        end();
    }).detach();
}

std::atomic_flag isStopped;

// Calls `end` when a signal asks the server to stop. `end` moves the last changes from the write-ahead log
// (game.sqlite-wal) into the database. If they stayed in the log and somebody replaced the database with a backup,
// SQLite would write them into the backup.
void EndWithSignal(End end)
{
    const auto stop = [](int) {
        isStopped.test_and_set();
        isStopped.notify_all();
    };
    for (const int signal : {SIGHUP, SIGINT, SIGTERM})
        if (std::signal(signal, stop) == SIG_IGN)
            std::signal(signal, SIG_IGN);
    std::thread([end] {
        isStopped.wait(false);
        end();
    }).detach();
}

void CheckpointRegularly(MainLoop& loop, Database& store)
{
    loop.PostAfter(SecondsBetweenCheckpoints, [&] {
        CheckpointRegularly(loop, store);
        store.Checkpoint();
    });
}

void AllowAllDescriptors()
{
    rlimit limit{};
    if (getrlimit(RLIMIT_NOFILE, &limit) == 0) {
        limit.rlim_cur = limit.rlim_max;
        setrlimit(RLIMIT_NOFILE, &limit);
    }
}

std::filesystem::path DatabaseFileOf(const ServerOptions& options)
{
    return PrivateFolderIn(options.DataFolder) / "game.sqlite";
}

std::string Explain(const StoreError& error, const ServerOptions& options)
{
    const std::string file = DatabaseFileOf(options);
    if (error.Cause == StoreError::Causes::Damaged)
        return fmt::format(
            "The database {0} is damaged. To restore a backup, delete {0}-wal, if it exists, and replace the database "
            "with the backup. To start with an empty database, move both files away.",
            file);
    if (error.Cause == StoreError::Causes::DiskFull)
        return fmt::format("The disk is full, so the database {} cannot be used. Free some space, and start again.",
                           file);
    return fmt::format("The database {} cannot be used: {}", file, error.what());
}

// Creates the folder so that only its owner can read it, and locks it, so that no other server uses it. The lock lasts
// as long as the returned descriptor.
Descriptor TakeFolder(const std::filesystem::path& folder)
{
    create_directories(folder);
    permissions(folder, std::filesystem::perms::owner_all);
    Descriptor lock(open(folder.c_str(), O_RDONLY | O_CLOEXEC), folder.native());

    // If a game has just been killed, its server may take a moment to end and release the lock.
    for (auto waited = 0ms; flock(lock.Number(), LOCK_EX | LOCK_NB) != 0; waited += 20ms) {
        if (waited > 3s)
            throw std::runtime_error("Another server is already running with the data in " + folder.string());
        std::this_thread::sleep_for(20ms);
    }
    return lock;
}

[[noreturn]] void Run(const ServerOptions& options)
{
    // These two signals would end the process: SIGPIPE when the other side has closed a connection, and SIGXFSZ when a
    // file becomes too large. When the signals are ignored, the write only fails with an error.
    std::signal(SIGPIPE, SIG_IGN);
    std::signal(SIGXFSZ, SIG_IGN);
    // Ctrl+C in a terminal and a logout send a signal to the game and to its server at the same time. The server
    // ignores the signal, because the game still has something to store. The server ends when the game has ended.
    if (options.Attached)
        for (const int signal : {SIGHUP, SIGINT, SIGTERM})
            std::signal(signal, SIG_IGN);
    // Logs warnings too, and not only errors, because refused calls are logged as warnings.
    Log::SetDefaultLevel(LogLevel::Warning);
    // Writes with std::fputs, because fmt::print throws an exception when the log is on a full disk.
    Log::SetSink(
        [](LogLevel, std::string_view line) { std::fputs(fmt::format("[server] {}\n", line).c_str(), stderr); });
    AllowAllDescriptors();

    const auto folder = PrivateFolderIn(options.DataFolder);
    const Descriptor lock = TakeFolder(folder);
    const auto certificates = Certificates::LoadOrMake(options.DataFolder / "roots.pem", folder);

    MainLoop loop;
    GameServer server(
        {.DatabaseFile = DatabaseFileOf(options),
         .Resources = options.Resources,
         .Developer = options.Developer,
         .Schedule = [&](double seconds, MainLoop::Job job) { loop.PostAfter(seconds, std::move(job)); }});

    if (server.Resources().Revision() == 0)
        LOG_WARNING("{} holds no content yet. Nobody can play before ./play has packed some.",
                    options.Resources.string());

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

    CheckpointRegularly(loop, server.Store());
    const End end = [&] { EndInOrder(loop, server.Store(), folder); };
    EndWithSignal(end);
    if (options.Attached)
        EndWithInput(end);

    fmt::print("calls 127.0.0.1:{} files 127.0.0.1:{}\n", callPort, filePort);
    std::fflush(stdout);
    loop.Run();
}

} // namespace

int Serve(std::span<const std::string> arguments)
{
    ServerOptions options;
    std::string failure;
    try {
        options = ServerOptions::Parse(arguments);
        if (options.Command.empty())
            Run(options);
        fmt::print("{}", SendCommand(PrivateFolderIn(options.DataFolder), options.Command));
        return EXIT_SUCCESS;
    } catch (const StoreError& error) {
        failure = Explain(error, options);
    } catch (const std::exception& error) {
        failure = error.what();
    }
    // A game that has started this server reads the message from the server's stdout, and shows it to the player.
    fmt::print(options.Attached ? stdout : stderr, "{}\n", failure);
    return EXIT_FAILURE;
}

} // namespace Server
