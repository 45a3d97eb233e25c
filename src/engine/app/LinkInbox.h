#pragma once

#include "engine/base/Owner.h"

#include <filesystem>
#include <string_view>

namespace Engine {

// Passes links on to a program that is already running. When the program is started with a link while it runs with the
// same data folder, the second start sends the link here, and the first one raises Application::OnLink. The inbox is a
// socket in the data folder, to which only its user may write.
class LinkInbox : public Owner {
public:
    // Listens until it is destroyed. When another program already listens in this folder, IsListening() returns false.
    // Throws when the folder cannot hold a socket.
    explicit LinkInbox(const std::filesystem::path& dataFolder);
    ~LinkInbox() override;

    bool IsListening() const { return _socket >= 0; }

    // Returns false when no program listens there, or when the link is too long.
    static bool Send(const std::filesystem::path& dataFolder, std::string_view link);

private:
    void Receive() const;

    std::filesystem::path _path;
    int _socket = -1;
};

} // namespace Engine
