#pragma once

#include "core/Bytes.h"

#include <string>
#include <vector>

// A game server that can be selected on this device.
struct ServerInfo {
    std::string DisplayName;
    std::string InitUrl;
    std::string AdminUrl;

    // Reads a MessagePack array. Each entry contains DisplayName, InitUrl and AdminUrl. Throws SerializationError if
    // the data is damaged.
    static std::vector<ServerInfo> Deserialize(ByteView data);
};
