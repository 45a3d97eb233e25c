#include "engine/app/LinkInbox.h"

#include "engine/app/Application.h"
#include "engine/app/Frame.h"

#include <fcntl.h>
#include <sys/socket.h>
#include <sys/stat.h>
#include <sys/un.h>
#include <unistd.h>

namespace Engine {

namespace {

constexpr const char* SocketName = "links.socket";
constexpr std::size_t LongestLink = 16 * 1024;

// A socket, and the address of the inbox, which is a file in the given folder. An address has room for only about a
// hundred characters, and the path of the folder may be longer. So the address contains the file descriptor of the
// folder instead of its path.
class Endpoint {
public:
    explicit Endpoint(const std::filesystem::path& folder)
        : _folder(open(folder.c_str(), O_PATH | O_DIRECTORY | O_CLOEXEC)),
          _socket(socket(AF_UNIX, SOCK_DGRAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0))
    {
        _address.sun_family = AF_UNIX;
        fmt::format_to(_address.sun_path, "/proc/self/fd/{}/{}", _folder, SocketName);
    }
    Endpoint(const Endpoint&) = delete;

    ~Endpoint()
    {
        close(_folder);
        close(_socket);
    }

    bool Connect() const { return connect(_socket, Address(), sizeof _address) == 0; }
    bool Send(std::string_view text) const { return send(_socket, text.data(), text.size(), 0) == std::ssize(text); }

    // Returns the listening socket, which the caller must close; -1 when listening is not possible.
    int Listen()
    {
        unlink(_address.sun_path); // left behind by a program that has crashed
        if (fchmod(_socket, S_IRUSR | S_IWUSR) != 0 || bind(_socket, Address(), sizeof _address) != 0)
            return -1;
        return std::exchange(_socket, -1);
    }

private:
    const sockaddr* Address() const { return reinterpret_cast<const sockaddr*>(&_address); }

    int _folder;
    int _socket;
    sockaddr_un _address{};
};

} // namespace

LinkInbox::LinkInbox(const std::filesystem::path& dataFolder) : _path(dataFolder / SocketName)
{
    if (Endpoint(dataFolder).Connect())
        return;
    _socket = Endpoint(dataFolder).Listen();
    if (!IsListening())
        throw std::system_error(
            errno, std::generic_category(),
            _path.string() + " cannot be created. The data folder must be on a file system that supports Unix sockets");
    Frame::Hook(FrameStep::Collect, this, [this] { Receive(); });
}

LinkInbox::~LinkInbox()
{
    if (!IsListening())
        return;
    close(_socket);
    unlink(_path.c_str());
}

bool LinkInbox::Send(const std::filesystem::path& dataFolder, std::string_view link)
{
    const Endpoint endpoint(dataFolder);
    return link.size() <= LongestLink && endpoint.Connect() && endpoint.Send(link);
}

void LinkInbox::Receive() const
{
    char buffer[LongestLink];
    for (ssize_t size; (size = recv(_socket, buffer, sizeof buffer, 0)) > 0;)
        Application::ReportLink(std::string(buffer, size));
}

} // namespace Engine
