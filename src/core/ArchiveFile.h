#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Bytes.h"
#include "core/OrderedMap.h"

namespace Engine {

// Several assets in one file: a MessagePack map from each name, with its ending, to [type, place, length], and behind
// it the entries, whose places count from there. Making textures or layouts of the bytes is the engine's business.
class ArchiveFile {
public:
    // Nothing when the bytes are no archive.
    static std::optional<ArchiveFile> Open(Bytes bytes);

    // In the order of the file.
    std::vector<std::string> Names() const { return _index.Keys(); }
    // Empty when there is no such entry.
    std::string TypeOf(std::string_view name) const;
    // A view into this object. With a type, an entry of another type counts as absent.
    std::optional<ByteView> Find(std::string_view name, std::string_view type = {}) const;

    // A name that is there already throws.
    void Add(std::string_view name, std::string_view type, ByteView bytes);
    Bytes Write() const;

private:
    using Entry = std::tuple<std::string, std::uint32_t, std::uint32_t>;

    OrderedMap<std::string, Entry> _index;
    Bytes _entries;
};

} // namespace Engine
