#pragma once

#include "engine/base/Owner.h"

#include <filesystem>
#include <string_view>

namespace Engine {

// When the program is started with a link (a URL that it should open) while it is already running, LinkInbox passes the
// link to the running instance, which then raises Application::OnLink. Both instances must use the same data folder.
// The inbox is a socket in this folder. Only the user who runs the program may write to it.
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
