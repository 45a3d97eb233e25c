#pragma once

#include <filesystem>
#include <string>

namespace Server {

// The files that the packer has made of the game's content. Clients download the current revision, and the server reads
// its own master tables from the same files.
class PackedResources {
public:
    explicit PackedResources(std::filesystem::path folder);

    // Switches to the newest revision, if another one has been packed meanwhile. Also discards the loaded tables when a
    // recurring event or offer has begun its next turn, so that they are read again with the dates of this turn. Runs
    // before every call.
    void Refresh();

    // Until something has been packed, Revision() is 0 and Hash() is empty.
    std::uint32_t Revision() const { return _revision; }
    const std::string& Hash() const { return _hash; }

private:
    std::filesystem::path _folder;
    std::uint32_t _revision = 0;
    std::string _hash;
};

} // namespace Server
