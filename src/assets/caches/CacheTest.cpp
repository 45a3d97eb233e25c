#include "assets/caches/Cache.h"

#include "assets/caches/TextureCache.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/testing/LocalResources.h"
#include "engine/testing/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::Pointee;

// A cache whose loads do not end until the test completes them.
class NumberCache : public Orvel::AssetManagement::Cache<int> {
public:
    std::vector<Completion<std::shared_ptr<int>>> loads;
    std::vector<int> cleared;

private:
    Task<std::shared_ptr<int>> LoadAsync(std::string) override { return loads.emplace_back().Get(); }
    void OnClear(int& number) override { cleared.push_back(number); }
};

class CacheTest : public EngineTest {
protected:
    static Task<std::shared_ptr<Texture>> TextureAt(std::string path)
    {
        return TextureCache::Instance().GetOrLoadAsync(std::move(path));
    }

    std::shared_ptr<NumberCache> _cache = std::make_shared<NumberCache>();
};

TEST_F(CacheTest, SimultaneousRequestsShareOneLoad)
{
    for (const auto& number : {std::make_shared<int>(7), std::shared_ptr<int>()}) {
        const std::string name = number ? "seven" : "missing";
        const auto first = _cache->GetOrLoadAsync(name);
        const auto second = _cache->GetOrLoadAsync(name);
        _cache->loads.back().Complete(number);
        EXPECT_EQ(Await(first), number);
        EXPECT_EQ(Await(second), number);
        EXPECT_TRUE(_cache->GetOrLoadAsync(name).IsDone());
    }
    EXPECT_EQ(_cache->loads.size(), 2u);
}

TEST_F(CacheTest, AFailedLoadIsRepeatedForWaitingRequests)
{
    const auto first = _cache->GetOrLoadAsync("a");
    const auto second = _cache->GetOrLoadAsync("a");
    _cache->loads.at(0).Fail(std::make_exception_ptr(std::runtime_error("broken")));
    EXPECT_THROW(first.Result(), std::runtime_error);
    Step();
    _cache->loads.at(1).Complete(std::make_shared<int>(2));
    EXPECT_THAT(Await(second), Pointee(2));
}

TEST_F(CacheTest, ClearingTheCacheDoesNotStopRunningLoads)
{
    _cache->GetOrLoadAsync("done").Forget();
    _cache->GetOrLoadAsync("running").Forget();
    _cache->loads.at(0).Complete(std::make_shared<int>(1));
    _cache->ClearAll();
    _cache->loads.at(1).Complete(std::make_shared<int>(2));

    EXPECT_THAT(_cache->cleared, ElementsAre(1));
    EXPECT_THAT(_cache->GetOrLoadAsync("running").Result(), Pointee(2));
    EXPECT_TRUE(_cache->GetOrLoadAsync("done").IsRunning());
}

TEST_F(CacheTest, AtMostFiveTexturesLoadAtOnce)
{
    RevisionManager::Create();
    for (int number = 0; number < 6; ++number)
        EXPECT_THROW(Await(TextureAt("before/any/list.png")), std::logic_error);

    LocalResources::Changes files;
    for (int number = 0; number < 6; ++number)
        files[fmt::format("{}.png", number)] = LocalResources::Png(2, 2);
    const LocalResources resources(files);
    for (const auto& [path, content] : files)
        Await(RevisionManager::Instance()->DownloadAsync(path));
    std::vector<Task<std::shared_ptr<Texture>>> loads;
    for (const auto& [path, content] : files)
        loads.push_back(TextureAt(path));

    Await(loads[4]);
    EXPECT_TRUE(loads[5].IsRunning());
    EXPECT_NE(Await(loads[5]), nullptr);
}

TEST_F(CacheTest, ExceedingThePixelBudgetRemovesOlderTextures)
{
    TextureCache::Instance().SetPixelBudget(20 * 20);
    const LocalResources resources({{"all.png", LocalResources::Png(20, 20)}, {"dot.png", LocalResources::Png(1, 1)}});
    const auto shown = Await(TextureAt("all.png"));
    EXPECT_TRUE(TextureAt("all.png").IsDone());

    Await(TextureAt("dot.png"));
    EXPECT_EQ(shown.use_count(), 1);
    Await(TextureAt("all.png"));
    EXPECT_TRUE(TextureAt("dot.png").IsDone());
}

} // namespace
