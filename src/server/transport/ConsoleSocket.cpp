#include "server/transport/ConsoleSocket.h"

#include "server/system/Descriptor.h"
#include "server/system/MainLoop.h"

#include <fcntl.h>
#include <sys/socket.h>
#include <sys/un.h>
#include <thread>

namespace Server {

namespace {

constexpr std::string_view SocketName = "console";
constexpr char Done = '+';
constexpr char Refused = '-';

// `attach` is `bind` or `connect`. A socket's path can have at most 107 bytes, and the path of the folder may be
// longer. So the folder is opened, and the socket gets a short path through the folder's descriptor in /proc/self/fd.
Descriptor OpenSocket(const std::filesystem::path& folder, int (*attach)(int, const sockaddr*, socklen_t),
                      std::string_view failure)
{
    const Descriptor place(open(folder.c_str(), O_PATH | O_CLOEXEC), failure);
    sockaddr_un address{.sun_family = AF_UNIX};
    fmt::format_to(address.sun_path, "/proc/self/fd/{}/{}", place.Number(), SocketName);

    Descriptor result(socket(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0), failure);
    if (attach(result.Number(), reinterpret_cast<sockaddr*>(&address), sizeof address) != 0)
        throw std::system_error(errno, std::generic_category(), std::string(failure));
    return result;
}

} // namespace

void ListenForCommands(MainLoop& loop, const std::filesystem::path& privateFolder,
                       std::function<std::string(const std::string&)> onCommand)
{
    RemoveConsole(privateFolder);
    Descriptor listening = OpenSocket(privateFolder, bind, "Cannot open the server's console");
    listen(listening.Number(), SOMAXCONN);

    std::thread([&loop, onCommand, listening = std::move(listening)] {
        for (int number; (number = TEMP_FAILURE_RETRY(accept4(listening.Number(), {}, {}, SOCK_CLOEXEC))) >= 0;) {
            const Descriptor asker(number, "console");
            const std::string command = asker.ReadAll();
            try {
                asker.Send(Done + loop.Ask([&] { return onCommand(command); }));
            } catch (const std::exception& error) {
                asker.Send(Refused + std::string(error.what()));
            }
        }
    }).detach();
}

void RemoveConsole(const std::filesystem::path& privateFolder)
{
    std::error_code ignored;
    remove(privateFolder / SocketName, ignored);
}

std::string SendCommand(const std::filesystem::path& privateFolder, const std::string& command)
{
    const Descriptor server =
        OpenSocket(privateFolder, connect,
                   fmt::format("No server is running with the data in {}. For another folder, write --data DIR before "
                               "--tell",
                               privateFolder.parent_path().string()));
    server.Send(command);
    shutdown(server.Number(), SHUT_WR);

    const std::string answer = server.ReadAll();
    if (!answer.starts_with(Done))
        throw std::runtime_error(answer.empty() ? "The server has closed the connection without an answer"
                                                : answer.substr(1));
    return answer.substr(1);
}

} // namespace Server
