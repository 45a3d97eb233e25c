#pragma once

#include "engine/base/Owner.h"

#include <filesystem>
#include <string_view>

namespace Engine {

// Passes a link from a newly started instance of the program to the one that is already running with the same data
// folder. The running instance then raises Application::OnLink. The inbox is a socket in the data folder. Only the user
// who runs the program may write to it.
class LinkInbox : public Owner {
public:
    // Listens until it is destroyed. When another instance already listens in this folder, IsListening() returns false.
    // Throws when the folder cannot hold a socket.
    explicit LinkInbox(const std::filesystem::path& dataFolder);
    ~LinkInbox() override;

    bool IsListening() const { return _socket >= 0; }

    // Returns false when no instance listens in this folder, or when the link is too long.
    static bool Send(const std::filesystem::path& dataFolder, std::string_view link);

private:
    void Receive() const;

    std::filesystem::path _path;
    int _socket = -1;
};

} // namespace Engine
