#pragma once

#include "core/Bytes.h"

#include <string>
#include <vector>

// A game server that this device can play on.
struct ServerInfo {
    std::string DisplayName;
    std::string InitUrl;
    std::string AdminUrl;

    // Reads a MessagePack array whose entries hold these three texts. Throws SerializationError if the data is damaged.
    static std::vector<ServerInfo> Deserialize(ByteView data);
};
