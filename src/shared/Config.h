#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "core/Cipher.h"
#include "core/Record.h"

namespace Orvel {

enum class ApplicationPathType { PersistentData, StreamingAssets, Data, TemporaryCache, ConsoleLog };

// Throws std::invalid_argument for a value without a name.
std::filesystem::path ToPath(ApplicationPathType type);

struct OperatingSystem {
    // What download paths and the server call this platform.
    static constexpr std::string_view Name = "Android";
};

namespace Network {

struct Config {
    std::string HmacName = "Orvel-Hash";
    std::string HmacKey;
    std::string CryptoKey;
    int Timeout = 30; // seconds
    std::string BaseURL;

    static const RecordTable<Config>& Describe();
};

} // namespace Network

// The settings that client, server and packer share. The build makes their file from content/settings/OrvelConfig.json
// and this installation's keys. Keys are Base64 text and never go into a log.
struct Config {
    static constexpr std::string_view SaveName = "OrvelConfig";

    std::string SaveDataCryptoKey;
    Orvel::Network::Config Network;
    // Deleted from a presenter's type name, in this order, to give the name of its scene.
    std::vector<std::string> ToSceneNameRemoveWords = {"Scene", "Module", "Presenter"};
    std::string SoundFilePath = "Sound";
    ApplicationPathType AssetBundlesRoot = ApplicationPathType::PersistentData;
    std::string AssetBundlesDirectory = "AssetBundles";
    std::string AssetCryptoKey;
    std::string ScenarioFileExtension = ".txt";
    std::string PushServiceAppId;
    std::string StorePageURL; // what shared invitations link to

    // Read at the first call; changes touch only this copy. Throws when the file is missing.
    static Config& Instance();

    // The folder of the downloaded bundles, ending in "/".
    std::string AssetBundlesPath() const;

    Cipher SaveDataCipher() const { return Cipher::FromKeyText(SaveDataCryptoKey); }
    Cipher AssetCipher() const { return Cipher::FromKeyText(AssetCryptoKey); }
    Cipher NetworkCipher() const { return Cipher::FromKeyText(Network.CryptoKey); }

    static const RecordTable<Config>& Describe();
};

} // namespace Orvel
