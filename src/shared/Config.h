#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "core/Cipher.h"
#include "core/Record.h"

namespace Orvel {

enum class ApplicationPathType { PersistentData, StreamingAssets, Data, TemporaryCache, ConsoleLog };

// Throws std::invalid_argument when `type` is not one of the enumerators.
std::filesystem::path ToPath(ApplicationPathType type);

struct OperatingSystem {
    // The name of this platform in download paths and in the addresses of the publisher's web pages.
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

// Settings that the client, the server and the packer share. The build creates their file from
// content/settings/OrvelConfig.json and the keys of this installation. Keys are Base64 text, and must never be logged.
struct Config {
    static constexpr std::string_view SaveName = "OrvelConfig";

    std::string SaveDataCryptoKey;
    Orvel::Network::Config Network;
    // Words that are removed from the type name of a presenter, in this order, to get the name of its scene.
    std::vector<std::string> ToSceneNameRemoveWords = {"Scene", "Module", "Presenter"};
    std::string SoundFilePath = "Sound";
    ApplicationPathType AssetBundlesRoot = ApplicationPathType::PersistentData;
    std::string AssetBundlesDirectory = "AssetBundles";
    std::string AssetCryptoKey;
    std::string ScenarioFileExtension = ".txt";
    std::string PushServiceAppId;
    std::string StorePageURL; // the web page to which shared invitations link

    // Reads the settings from their file at the first call, and throws when the file is missing. Changes to the
    // returned object are not stored.
    static Config& Instance();

    // The folder of the downloaded bundles, ending in "/".
    std::string AssetBundlesPath() const;

    Cipher SaveDataCipher() const { return Cipher::FromKeyText(SaveDataCryptoKey); }
    Cipher AssetCipher() const { return Cipher::FromKeyText(AssetCryptoKey); }
    Cipher NetworkCipher() const { return Cipher::FromKeyText(Network.CryptoKey); }

    static const RecordTable<Config>& Describe();
};

} // namespace Orvel
