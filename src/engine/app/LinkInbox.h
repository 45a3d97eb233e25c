#pragma once

#include "engine/base/Owner.h"

#include <filesystem>
#include <string_view>

namespace Engine {

// Lets a second start with the same data folder hand its link to the program that is running, which tells it through
// Application::OnLink. It is a socket in that folder which only its user may write to.
class LinkInbox : public Owner {
public:
    // Listens for as long as it lives. Stays deaf when another program listens in the folder already, and throws where
    // nobody could.
    explicit LinkInbox(const std::filesystem::path& dataFolder);
    ~LinkInbox() override;

    bool IsListening() const { return _socket >= 0; }

    // False when no program listens there.
    static bool Send(const std::filesystem::path& dataFolder, std::string_view link);

private:
    void Receive() const;

    std::filesystem::path _path;
    int _socket = -1;
};

} // namespace Engine
