#include "app/login/ServerInfo.h"

#include "core/MessagePack.h"

std::vector<ServerInfo> ServerInfo::Deserialize(ByteView data)
{
    MessagePackReader reader(data);
    const auto readText = [&reader] { return std::string(reader.TryReadNil() ? "" : reader.ReadText()); };

    std::vector<ServerInfo> servers(reader.ReadArrayHeader());
    for (ServerInfo& server : servers) {
        reader.ReadArrayHeader();
        server = {readText(), readText(), readText()};
    }
    return servers;
}
