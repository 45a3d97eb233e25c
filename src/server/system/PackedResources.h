#pragma once

#include <filesystem>
#include <string>

namespace Server {

// The packer's output, of which the server offers the current revision. The server's own master tables come from
// the very files that clients download.
class PackedResources {
public:
    explicit PackedResources(std::filesystem::path folder);

    // Takes up a revision that was packed since the last look, or the turns that have begun. Called before every call.
    void Refresh();

    // 0 and empty while nothing is packed.
    std::uint32_t Revision() const { return _revision; }
    const std::string& Hash() const { return _hash; }

private:
    std::filesystem::path _folder;
    std::uint32_t _revision = 0;
    std::string _hash;
};

} // namespace Server
