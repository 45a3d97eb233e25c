#include "assets/downloads/RevisionManager.h"
#include "assets/loaders/AssetLoaderExtensions.h"
#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "assets/loaders/QZVAssetLoader.h"
#include "assets/loaders/RawAssetLoader.h"
#include "assets/loaders/ResourcesAssetLoader.h"
#include "assets/testing/LocalResources.h"
#include "core/Cipher.h"
#include "core/Places.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"
#include "engine/layout/Layouts.h"
#include "engine/net/Url.h"
#include "engine/testing/EngineTest.h"

namespace Orvel::AssetManagement {
namespace {

using AssetLoaderExtensions::LoadJsonAsync;
using AssetLoaderExtensions::LoadMessagePackAsync;

class AssetLoadersTest : public EngineTest {
protected:
    // The folder's name contains characters that must be escaped in a URL.
    static std::filesystem::path UsePackagedFolder()
    {
        const auto folder = Places::Data() / "包裝 #1 100%";
        Places::SetPackagedFolder(folder);
        return folder;
    }

    template <class T> static auto Load(std::string path)
    {
        return Await(QZVAssetLoader::Default()->LoadAsync<T>(std::move(path)));
    }
};

TEST_F(AssetLoadersTest, AFileIsDownloadedAtItsFirstUse)
{
    const Bytes png = LocalResources::Png(6, 4);
    const LocalResources resources({{"ondemand/a.png", png}, {"ondemand/b.txt", ToBytes("\xEF\xBB\xBF晚安")}});

    EXPECT_EQ(Load<Bytes>("ondemand/a.png"), png);
    RevisionManager::Instance()->AssetBaseUrlGetter = [](const auto&, auto) { return "file:///nowhere/"; };
    EXPECT_EQ(Load<Texture>("ondemand/a.png")->Size(), Vector2(6, 4));
    EXPECT_EQ(Load<Picture>("ondemand/a.png")->Size(), Vector2(6, 4));

    RevisionManager::Instance()->AssetBaseUrlGetter = nullptr;
    const auto rooted = std::make_shared<DownloadInterceptEncryptedPersistentFileAssetLoader>("ondemand/");
    EXPECT_EQ(Await(rooted->LoadAsync<std::string>("b.txt")), "晚安");
}

TEST_F(AssetLoadersTest, ADownloadedFileIsPreferredToThePackagedFile)
{
    const LocalResources resources({{"both", ToBytes("downloaded")}});
    const auto packaged = UsePackagedFolder();
    WriteTextFile(packaged / "both", "packaged");
    WriteTextFile(packaged / "only here?", "packaged");

    EXPECT_EQ(Load<std::string>("both"), "downloaded");
    EXPECT_EQ(Load<std::string>("only here?"), "packaged");
}

TEST_F(AssetLoadersTest, AMissingFileLogsAnErrorAndLoadsNothing)
{
    const LocalResources resources({{"plain/song", ToBytes("la")}, {"no-picture.png", ToBytes("la")}});
    create_directories(UsePackagedFolder());
    WriteTextFile(Places::Data() / "secret", "mine");

    for (const std::string path : {"unknown", "plain/song", "../secret", "%2e%2e/secret"}) {
        EXPECT_EQ(Load<Bytes>(path), std::nullopt) << path;
        EXPECT_THAT(TakeErrors(), testing::Contains("MultiAssetLoader:ファイルが見つからない " + path));
    }
    EXPECT_EQ(Load<Texture>("no-picture.png"), nullptr);
    ExpectError("no-picture.png");
}

TEST_F(AssetLoadersTest, ThePackagedFileDoesNotReplaceADamagedDownload)
{
    const LocalResources resources({{"a", ToBytes("downloaded")}});
    WriteTextFile(UsePackagedFolder() / "a", "packaged");
    WriteTextFile(Places::Data() / "rotten/a.enc", "rubbish");
    RevisionManager::Instance()->AssetBaseUrlGetter = [](auto, auto) {
        return FileUrl(Places::Data() / "rotten") + "/";
    };
    EXPECT_THROW(Load<Bytes>("a"), CipherError);
}

TEST_F(AssetLoadersTest, MissingDataFilesAreNullAndDamagedFilesThrow)
{
    const ResourceItem item{3, 40};
    const auto loader = std::make_shared<RawAssetLoader>(std::map<std::string, Asset>{{"packed", Serialize(item)},
                                                                                      {"json", ToJson(item)},
                                                                                      {"bad packed", Bytes{0xC1}},
                                                                                      {"bad json", std::string("{")}});

    EXPECT_THAT(Await(LoadMessagePackAsync<ResourceItem>(loader, "packed")), testing::Pointee(item));
    EXPECT_THAT(Await(LoadJsonAsync<ResourceItem>(loader, "json")), testing::Pointee(item));
    // RawAssetLoader converts nothing: "json" holds a text, so it cannot be loaded as the bytes of a MessagePack
    // record.
    EXPECT_EQ(Await(LoadMessagePackAsync<ResourceItem>(loader, "json")), nullptr);
    EXPECT_EQ(Await(LoadJsonAsync<ResourceItem>(loader, "unknown")), nullptr);
    EXPECT_THROW(Await(LoadMessagePackAsync<ResourceItem>(loader, "bad packed")), SerializationError);
    EXPECT_THROW(Await(LoadJsonAsync<ResourceItem>(loader, "bad json")), SerializationError);
}

TEST_F(AssetLoadersTest, BuiltInAssetsLoadWithOrWithoutFileExtension)
{
    Layouts::Define("v1.0/Sign", R"(<Node name="sign"/>)");
    const auto loader = std::make_shared<ResourcesAssetLoader>();

    EXPECT_EQ(Await(loader->LoadAsync<Picture>("ui/coin.png")), Picture::Load("ui/coin"));
    EXPECT_EQ(Await(loader->LoadAsync<Texture>("ui/coin")), Picture::Load("ui/coin")->GetTexture());
    EXPECT_EQ(Instantiate(Await(loader->LoadAsync("v1.0/Sign")))->Name(), "sign");
}

} // namespace
} // namespace Orvel::AssetManagement
