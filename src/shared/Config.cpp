#include "shared/Config.h"

#include "core/Files.h"
#include "core/Installation.h"
#include "core/Json.h"
#include "core/Places.h"
#include "core/RecordTable.h"

namespace Orvel {
namespace {

Config Load()
{
    const std::filesystem::path file = BuildFolder() / fmt::format("{}.json", Config::SaveName);
    const std::optional<std::string> text = ReadTextFile(file, IfMissing::Silent);
    if (!text)
        throw std::runtime_error(fmt::format("{} is missing. Run ./play or ./test, which create it", file.string()));
    return FromJson<Config>(*text);
}

} // namespace

std::filesystem::path ToPath(ApplicationPathType type)
{
    switch (type) {
    case ApplicationPathType::PersistentData:
        return Places::Persistent();
    case ApplicationPathType::StreamingAssets:
        return Places::Packaged();
    case ApplicationPathType::Data:
        return Places::Data();
    case ApplicationPathType::TemporaryCache:
        return Places::Temporary();
    case ApplicationPathType::ConsoleLog:
        return Places::ConsoleLog();
    }
    throw std::invalid_argument("type is invalid");
}

const RecordTable<Network::Config>& Network::Config::Describe()
{
    static const RecordTable<Config> table{
        "NetworkConfig",
        {"HmacName", &Config::HmacName},
        {"HmacKey", &Config::HmacKey},
        {"CryptoKey", &Config::CryptoKey},
        {"Timeout", &Config::Timeout},
        {"BaseURL", &Config::BaseURL},
    };
    return table;
}

const RecordTable<Config>& Config::Describe()
{
    static const RecordTable<Config> table{
        "Config",
        {"SaveDataCryptoKey", &Config::SaveDataCryptoKey},
        {"Network", &Config::Network},
        {"ToSceneNameRemoveWords", &Config::ToSceneNameRemoveWords},
        {"SoundFilePath", &Config::SoundFilePath},
        {"AssetBundlesRoot", &Config::AssetBundlesRoot},
        {"AssetBundlesDirectory", &Config::AssetBundlesDirectory},
        {"AssetCryptoKey", &Config::AssetCryptoKey},
        {"ScenarioFileExtension", &Config::ScenarioFileExtension},
        {"PushServiceAppId", &Config::PushServiceAppId},
        {"StorePageURL", &Config::StorePageURL},
    };
    return table;
}

Config& Config::Instance()
{
    static Config instance = Load();
    return instance;
}

std::string Config::AssetBundlesPath() const
{
    return fmt::format("{}/{}/{}/", ToPath(AssetBundlesRoot).string(), AssetBundlesDirectory, OperatingSystem::Name);
}

} // namespace Orvel
