#include "shared/Config.h"

#include "core/Installation.h"
#include "core/Places.h"

namespace Orvel {
namespace {

TEST(Config, TheBuildMakesFourDifferentKeysThatOnlyTheOwnerCanRead)
{
    const Config& config = Config::Instance();
    const std::vector keys{config.SaveDataCryptoKey, config.AssetCryptoKey, config.Network.CryptoKey,
                           config.Network.HmacKey};
    std::vector<std::size_t> sizes;
    for (const std::string& key : keys)
        sizes.push_back(FromBase64(key).value().size());
    EXPECT_THAT(sizes, testing::ElementsAre(16, 16, 24, 24));
    EXPECT_EQ(std::set(keys.begin(), keys.end()).size(), 4);
    EXPECT_EQ(status(BuildFolder() / "OrvelConfig.json").permissions(), std::filesystem::perms{0600});
}

TEST(Config, AssetBundlesAreReadFromTheDownloadFolder)
{
    EXPECT_EQ(Config::Instance().AssetBundlesPath(), Places::Persistent().string() + "/AssetBundles/Android/");
    EXPECT_THAT([] { ToPath(ApplicationPathType{5}); },
                testing::ThrowsMessage<std::invalid_argument>("type is invalid"));
}

} // namespace
} // namespace Orvel
