#include "assets/bundles/AssetBundleAssetLoader.h"

#include "assets/bundles/QZVAssetBundleCache.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/testing/LocalResources.h"
#include "core/Places.h"
#include "core/Serializer.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Texture.h"
#include "engine/net/Url.h"
#include "engine/testing/EngineTest.h"
#include "shared/Config.h"

namespace Orvel::AssetManagement {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

using Entry = std::tuple<std::string, std::string, Bytes>;

Bytes Bundle(const std::vector<Entry>& entries)
{
    ArchiveFile archive;
    for (const auto& [name, type, content] : entries)
        archive.Add(std::string(AssetBundleRoot) + name, type, content);
    return archive.Write();
}

LocalResources::Changes Files()
{
    const AssetBundleList list{
        {"clubitem_shared", {{"shared/lamp.png"}, {}}},
        {"texts", {{"no-ending", "live_notes_01.txt"}, {}}},
        {"stage", {{"stage.xml", "stage/floor.png"}, {"texts", "clubitem_shared"}}},
        {"broken", {{"broken.txt"}, {}}},
    };
    const Bytes stage = ToBytes(R"(<Node><Image picture="stage/floor.png"/><Image picture="shared/lamp.png"/></Node>)");
    return {
        {"AssetBundles/Android/files.msgpack", Serialize(list)},
        {"AssetBundles/Android/clubitem_shared", Bundle({{"shared/lamp.png", "texture", LocalResources::Png(2, 6)}})},
        {"AssetBundles/Android/texts", Bundle({{"live_notes_01.txt", "text", ToBytes("tap")}})},
        {"AssetBundles/Android/stage",
         Bundle({{"stage.xml", "layout", stage}, {"stage/floor.png", "texture", LocalResources::Png(8, 1)}})},
        {"AssetBundles/Android/broken", ToBytes("no archive")},
    };
}

class AssetBundleAssetLoaderTest : public EngineTest {
protected:
    LocalResources _resources{Files()};
    std::shared_ptr<AssetBundleCache> _cache = std::make_shared<QZVAssetBundleCache>();
    std::shared_ptr<AssetBundleAssetLoader> _loader = AssetBundleAssetLoader::Create(_cache);
};

TEST_F(AssetBundleAssetLoaderTest, ClearingTheCacheKeepsALoadedTemplatesPictures)
{
    const Template<> stage = Await(_loader->LoadAsync("stage"));
    EXPECT_THAT(RevisionManager::Instance()->DownloadedItems().Keys(),
                ElementsAre("AssetBundles/Android/files.msgpack", "AssetBundles/Android/texts",
                            "AssetBundles/Android/clubitem_shared", "AssetBundles/Android/stage"));

    _loader->ClearCacheAll();
    Picture::UnloadUnused();
    const auto images = Instantiate(stage)->FindAll<Image>();
    EXPECT_EQ(images.at(0)->GetPicture()->Size(), Vector2(8, 1));
    EXPECT_EQ(images.at(1)->GetPicture()->Size(), Vector2(2, 6));
}

TEST_F(AssetBundleAssetLoaderTest, AFileIsFoundByTheLastPartOfItsName)
{
    EXPECT_THROW(_loader->GetIncludedAssetBundle("stage"), std::logic_error);
    const std::pair<const char*, std::optional<std::string>> cases[] = {
        {"live_notes_01", "tap"}, {"notes_01", "tap"}, {"live_notes_01.txt", {}}, {"live_notes", {}},
        {"no-ending", {}},        {"broken", {}},      {"shared/lamp", {}},
    };
    for (const auto& [path, text] : cases)
        EXPECT_EQ(Await(_loader->LoadAsync<std::string>(path)), text) << path;

    EXPECT_THAT(_loader->GetDownloadPaths("floor"),
                ElementsAre("AssetBundles/Android/texts", "AssetBundles/Android/clubitem_shared",
                            "AssetBundles/Android/stage"));
    EXPECT_THAT(_loader->GetDownloadPaths("unknown"), IsEmpty());
}

TEST_F(AssetBundleAssetLoaderTest, ClearingTheCacheKeepsOnlyTheSharedBundleOpen)
{
    Await(_loader->LoadAsync("stage"));
    const auto shared = _cache->GetOrLoadAsync("clubitem_shared").Result();
    _resources.Publish({{"AssetBundles/Android/texts", Bundle({{"live_notes_01.txt", "text", ToBytes("flick")}})}});
    EXPECT_EQ(Await(_loader->LoadAsync<std::string>("notes_01")), "tap");

    _loader->ClearCacheAll();
    EXPECT_EQ(Await(_loader->LoadAsync<std::string>("notes_01")), "flick");
    EXPECT_EQ(Await(_cache->GetOrLoadAsync("clubitem_shared")), shared);
}

TEST_F(AssetBundleAssetLoaderTest, TheNextLoadRequestsAMissingBundleListAgain)
{
    _resources.Publish({{"AssetBundles/Android/files.msgpack", std::nullopt}});
    EXPECT_FALSE(Await(_loader->LoadAsync("stage")));
    EXPECT_THAT(TakeErrors(), ElementsAre(testing::HasSubstr("files.msgpack")));
    StepSeconds(5);
    _resources.Publish(Files());
    EXPECT_TRUE(Await(_loader->LoadAsync("stage")));
}

TEST_F(AssetBundleAssetLoaderTest, SimultaneousLoadsRequestAnUnavailableBundleOnce)
{
    Await(_loader->GetAssetBundleListAsync());
    int attempts = 0;
    RevisionManager::Instance()->AssetBaseUrlGetter = [&attempts](auto, auto) {
        ++attempts;
        return FileUrl(Places::Data() / "nowhere") + "/";
    };
    for (const int expected : {1, 2}) {
        const std::vector<Task<std::optional<std::string>>> loads{_loader->LoadAsync<std::string>("live_notes_01"),
                                                                  _loader->LoadAsync<std::string>("notes_01")};
        for (const auto& load : loads)
            EXPECT_FALSE(Await(load));
        EXPECT_EQ(attempts, expected);
        StepSeconds(5);
    }
}

TEST_F(AssetBundleAssetLoaderTest, ALoadGivesUpWhenItsDownloadKeepsFailing)
{
    Await(_loader->GetAssetBundleListAsync());
    BreakOffAllDownloads();
    EXPECT_FALSE(Await(_loader->LoadAsync<std::string>("notes_01"), 10));
}

TEST_F(AssetBundleAssetLoaderTest, AnUnavailableBundleLoadsOnceTheServerReturns)
{
    Await(_loader->GetAssetBundleListAsync());
    const auto address = std::exchange(RevisionManager::Instance()->AssetBaseUrlGetter,
                                       [](auto, auto) { return FileUrl(Places::Data() / "nowhere") + "/"; });
    EXPECT_FALSE(Await(_loader->LoadAsync<std::string>("notes_01")));
    RevisionManager::Instance()->AssetBaseUrlGetter = address;
    StepSeconds(5);
    EXPECT_EQ(Await(_loader->LoadAsync<std::string>("notes_01")), "tap");
}

TEST_F(AssetBundleAssetLoaderTest, AssetBundlesOutsideTheFolderAreNotLoaded)
{
    _resources.Publish({{"AssetBundles/Android/files.msgpack", std::nullopt}});
    const std::filesystem::path folder = Config::Instance().AssetBundlesPath();
    const AssetBundleList list{{"../outside", {{"a.txt"}, {}}}, {"inside", {{"a.txt"}, {"../outside"}}}};
    WriteFile(folder / "files.msgpack", Serialize(list));
    WriteFile(folder / "inside", Bundle({{"a.txt", "text", ToBytes("inside")}}));
    WriteFile(folder / "../outside", Bundle({{"a.txt", "text", ToBytes("outside")}}));

    const auto loader = AssetBundleAssetLoader::Create(std::make_shared<AssetBundleCache>());
    EXPECT_EQ(Await(loader->LoadAsync<std::string>("a")), "inside");
    EXPECT_EQ(TakeErrors().size(), 2u);
}

} // namespace
} // namespace Orvel::AssetManagement
