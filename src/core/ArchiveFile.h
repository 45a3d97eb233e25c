#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Bytes.h"
#include "core/OrderedMap.h"

namespace Engine {

// Several assets in one file. The file begins with a MessagePack map from the name of each entry, including its file
// ending, to [type, offset, length]. The contents of all entries follow after this map, and the offsets are counted
// from the end of the map. This class does not turn the contents into textures or layouts; the engine does.
class ArchiveFile {
public:
    // Empty when the bytes are not an archive.
    static std::optional<ArchiveFile> Open(Bytes bytes);

    // The names of the entries, in the order of the file.
    std::vector<std::string> Names() const { return _index.Keys(); }
    // The type of the entry with this name; empty when there is none.
    std::string TypeOf(std::string_view name) const;
    // The returned view points into this object. When `type` is given, an entry of another type counts as missing.
    std::optional<ByteView> Find(std::string_view name, std::string_view type = {}) const;

    // Throws when there is already an entry of this name.
    void Add(std::string_view name, std::string_view type, ByteView bytes);
    Bytes Write() const;

private:
    using Entry = std::tuple<std::string, std::uint32_t, std::uint32_t>;

    OrderedMap<std::string, Entry> _index;
    Bytes _entries;
};

} // namespace Engine
