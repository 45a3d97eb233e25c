#pragma once

#include "core/Bytes.h"

#include <string>
#include <vector>

// One game server that a device can play on.
struct ServerInfo {
    std::string DisplayName;
    std::string InitUrl;
    std::string AdminUrl;

    // Reads a MessagePack array of entries that hold these three texts. Throws SerializationError.
    static std::vector<ServerInfo> Deserialize(ByteView data);
};
