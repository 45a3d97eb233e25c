#include "assets/downloads/RevisionManager.h"

#include "assets/downloads/DownloadLedger.h"
#include "assets/downloads/FileDownloader.h"
#include "assets/loaders/AssetDecrypter.h"
#include "assets/testing/ResourceServer.h"
#include "core/Places.h"
#include "core/Serializer.h"
#include "engine/testing/EngineTest.h"
#include "shared/Config.h"

#include <numeric>

namespace Orvel::AssetManagement {
namespace {

using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;
using testing::Pair;
using testing::Pointwise;
using testing::UnorderedElementsAre;

const std::string List = RevisionManager::FileName;

class RevisionManagerTest : public EngineTest {
protected:
    RevisionManagerTest()
    {
        _server.Publish({{"a", ToBytes("first a")},
                         {"b/with 空白", ToBytes("first b")},
                         {"Plain/song", ToBytes("la la la la")},
                         {"x/OnDemand/c", ToBytes("first c")}});
        Start();
    }

    void Start()
    {
        _manager = RevisionManager::Create();
        Await(_server.AnnounceAsync());
    }

    void DownloadBatch()
    {
        for (const DownloadFile& file : std::vector(_manager->NeedsUpdateBatchFiles()))
            ASSERT_TRUE(Await(_manager->DownloadAsync(file.Path)));
        _manager->OnBatchDownloadCompleted();
        Step(); // lets the worker thread write the list of downloaded files
    }

    std::vector<std::string> Batch() const { return PathsOf(_manager->NeedsUpdateBatchFiles()); }

    static std::vector<std::string> PathsOf(const std::vector<DownloadFile>& files)
    {
        std::vector<std::string> paths;
        for (const DownloadFile& file : files)
            paths.push_back(file.Path);
        return paths;
    }

    // Leaves out the files that the worker thread may be writing at this moment.
    static std::vector<std::string> FilesOnDisk()
    {
        std::vector<std::string> names;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(Places::Persistent())) {
            const std::string name = entry.path().filename();
            if (entry.is_regular_file() && !name.starts_with(DownloadLedger::FingerprintsFileName)
                && !name.starts_with(List + "."))
                names.push_back(entry.path().lexically_relative(Places::Persistent()));
        }
        return names;
    }

    static std::string ContentOf(const std::string& path)
    {
        return std::string(AsText(AssetDecrypter::Decrypt(ReadFile(Places::Persistent() / (path + ".enc")).value())));
    }

    // Announces the server's revision, and returns whether the manager then downloads the list of files. A download
    // takes at least one frame, so the update is then still running right after the announcement.
    bool FetchesTheList()
    {
        const Task<> update = _server.AnnounceAsync();
        const bool fetches = update.IsRunning();
        Await(update);
        return fetches;
    }

    ResourceServer _server;
    std::shared_ptr<RevisionManager> _manager;
};

TEST_F(RevisionManagerTest, TheSecondRunDownloadsNothing)
{
    EXPECT_THAT(Batch(), UnorderedElementsAre(List, "a", "b/with 空白", "Plain/song"));
    DownloadBatch();
    EXPECT_THAT(FilesOnDisk(), UnorderedElementsAre(List, "a.enc", "b/with 空白.enc", "Plain/song"));
    EXPECT_EQ(ContentOf("b/with 空白"), "first b");
    EXPECT_EQ(ReadTextFile(Places::Persistent() / "Plain/song"), "la la la la");

    Start();
    EXPECT_THAT(Batch(), IsEmpty());
    EXPECT_TRUE(_manager->DownloadAsync("a").IsDone());
    EXPECT_THAT(_manager->GetNeedsDownloadFiles({"a", "unknown", "x/OnDemand/c"}),
                ElementsAre(DownloadFile{"x/OnDemand/c", 32}));
    EXPECT_FALSE(Await(_manager->DownloadAsync("unknown")));
}

TEST_F(RevisionManagerTest, ANewRevisionDeletesChangedAndWithdrawnFiles)
{
    DownloadBatch();
    Await(_manager->DownloadAsync("x/OnDemand/c"));
    _server.Publish({{"a", ToBytes("second a")}, {"Plain/song", std::nullopt}, {"x/OnDemand/c", ToBytes("second c")}});
    Await(_server.AnnounceAsync());

    EXPECT_THAT(FilesOnDisk(), UnorderedElementsAre(List, "b/with 空白.enc"));
    EXPECT_THAT(Batch(), UnorderedElementsAre(List, "a"));
    DownloadBatch();
    EXPECT_EQ(ContentOf("a"), "second a");
}

TEST_F(RevisionManagerTest, AnOldTableStaysUntilTheNewOneHasCome)
{
    const std::string table = "Master/Song.msgpack";
    _server.Publish({{table, ToBytes("first")}});
    Await(_server.AnnounceAsync());
    DownloadBatch();
    _server.Publish({{table, ToBytes("second")}});
    Await(_server.AnnounceAsync());

    EXPECT_EQ(ContentOf(table), "first");
    EXPECT_THAT(Batch(), UnorderedElementsAre(List, table));
    DownloadBatch();
    EXPECT_EQ(ContentOf(table), "second");
    _server.Publish({{table, std::nullopt}});
    Await(_server.AnnounceAsync());
    EXPECT_THAT(FilesOnDisk(), testing::Not(testing::Contains(table + ".enc")));
}

TEST_F(RevisionManagerTest, TheFileListIsFetchedOncePerRevisionAndFilter)
{
    _manager->UpdateFilter([](const std::string&) { return false; });
    EXPECT_TRUE(FetchesTheList());
    EXPECT_THAT(Batch(), IsEmpty());
    EXPECT_FALSE(FetchesTheList());

    _manager->UpdateFilter([](const std::string& path) { return path == "a" || path == List; });
    EXPECT_TRUE(FetchesTheList());
    EXPECT_THAT(Batch(), UnorderedElementsAre(List, "a"));
    DownloadBatch();
    EXPECT_FALSE(FetchesTheList());

    _manager->UpdateFilter({});
    EXPECT_TRUE(FetchesTheList());
    EXPECT_THAT(Batch(), UnorderedElementsAre("b/with 空白", "Plain/song"));
}

TEST_F(RevisionManagerTest, AFailedUpdateOfTheFileListKeepsTheOldList)
{
    _server.Publish({{"new", ToBytes("new")}});
    WriteTextFile(_server.Current().Folder() / (List + ".enc"), "rubbish");
    EXPECT_THROW(Await(_server.AnnounceAsync()), CipherError);
    EXPECT_THROW(Await(_server.AnnounceAsync()), Network::RequestException)
        << "after a failure, the list must not be requested at once, because every call would wait for it";
    _server.Publish({{"newer", ToBytes("newer")}});
    RevisionManager::RetryConfirm = nullptr;
    _server.Process().Command("file ResourceList missing");
    for (int call = 0; call < 2; ++call)
        EXPECT_THROW(Await(_server.AnnounceAsync()), Network::RequestException);

    EXPECT_FALSE(_manager->ServerItems().contains("new"));
    EXPECT_TRUE(_manager->ServerItems().contains("a"));
    StepSeconds(61);
    EXPECT_TRUE(FetchesTheList());
}

TEST_F(RevisionManagerTest, AfterAFailureTheFileListOfANewRevisionIsRequestedAtOnce)
{
    RevisionManager::RetryConfirm = nullptr;
    _server.Publish({{"new", ToBytes("new")}});
    _server.Process().Command("file ResourceList missing");
    EXPECT_THROW(Await(_server.AnnounceAsync()), Network::RequestException);
    _server.Publish({{"newer", ToBytes("newer")}});
    EXPECT_TRUE(FetchesTheList());
}

TEST_F(RevisionManagerTest, IfTheFirstFileListFailsItIsRequestedAgain)
{
    DownloadBatch();
    RevisionManager::RetryConfirm = nullptr;
    _server.Process().Command("file ResourceList cut");
    EXPECT_THROW(Start(), Network::RequestException);
    EXPECT_THROW(Await(_manager->DownloadAsync("a")), std::logic_error);
    EXPECT_THROW(_manager->GetNeedsDownloadFiles({}), std::logic_error);

    Await(_server.AnnounceAsync());
    EXPECT_TRUE(Await(_manager->DownloadAsync("a")));
}

TEST_F(RevisionManagerTest, AFailedFileListIsRequestedAgainWhenTheFilterChanges)
{
    DownloadBatch();
    _manager->UpdateFilter({});
    for (int attempt = 0; attempt < FewAttempts; ++attempt)
        _server.Process().Command("file ResourceList missing");
    for (int call = 0; call < 2; ++call)
        EXPECT_THROW(Await(_server.AnnounceAsync()), Network::RequestException);
    _manager->UpdateFilter({});
    EXPECT_TRUE(FetchesTheList());
}

TEST_F(RevisionManagerTest, TwoRequestsForOneFileShareItsTransfer)
{
    Owner owner;
    std::vector<bool> told;
    _manager->IsDownloading().Subscribe(&owner, [&](bool isDownloading) { told.push_back(isDownloading); });
    const auto both = WhenAll(_manager->DownloadAsync("a"), _manager->DownloadAsync("a"));
    EXPECT_EQ(Await(both), std::tuple(true, true));
    EXPECT_THAT(told, ElementsAre(false, true, false));
}

TEST_F(RevisionManagerTest, FailedDownloadsAreRetriedAfterGrowingPauses)
{
    for (const std::string fault : {"missing", "cut", "cut", "missing", "cut", "cut", "cut"})
        _server.Process().Command("file Plain/song " + fault);
    std::vector<std::uint32_t> codes;
    std::vector<float> times;
    const auto onFailure = [&](const Network::RequestException& error) {
        codes.push_back(error.Code());
        times.push_back(Clock::RealTime());
        EXPECT_THAT(FilesOnDisk(), ElementsAre(List));
    };
    EXPECT_TRUE(Await(_manager->DownloadAsync("Plain/song", {.OnFailure = onFailure}), 60));

    EXPECT_THAT(codes, ElementsAre(404, 0, 0, 404, 0, 0, 0));
    std::adjacent_difference(times.begin(), times.end(), times.begin());
    times.erase(times.begin());
    EXPECT_THAT(times, Pointwise(FloatNear(0.1f), {0.5f, 1.0f, 2.0f, 4.0f, 8.0f, 10.0f}));
    EXPECT_EQ(ReadTextFile(Places::Persistent() / "Plain/song"), "la la la la");
}

TEST_F(RevisionManagerTest, ADownloadWithLimitedAttemptsFailsWithinThirtySeconds)
{
    constexpr int Attempts = 9;
    for (int attempt = 0; attempt < Attempts; ++attempt)
        _server.Process().Command("file /a missing");
    EXPECT_FALSE(Await(_manager->DownloadAsync("a", {.MostAttempts = Attempts, .MostRefusals = 0}), 30));
}

TEST_F(RevisionManagerTest, AFailedDownloadIsRetriedOnlyWithConfirmation)
{
    FileDownloader::RetryConfirm = nullptr;
    _server.Process().Command("file /a cut");
    EXPECT_FALSE(Await(_manager->DownloadAsync("a")));
    EXPECT_THAT(PathsOf(_manager->GetNeedsDownloadFiles({"a"})), ElementsAre("a"));
}

TEST_F(RevisionManagerTest, ANewFileListAppliesToRunningDownloads)
{
    _server.Process().Command("file /a.enc slow 2");
    _server.Process().Command("file song slow 2");
    const Task<bool> changed = _manager->DownloadAsync("a");
    const Task<bool> withdrawn = _manager->DownloadAsync("Plain/song");
    Step();
    _server.Publish({{"a", ToBytes("second a")}, {"Plain/song", std::nullopt}});
    Await(_server.AnnounceAsync());

    EXPECT_TRUE(Await(changed));
    EXPECT_EQ(ContentOf("a"), "second a");
    EXPECT_FALSE(Await(withdrawn));
    EXPECT_THAT(FilesOnDisk(), UnorderedElementsAre(List, "a.enc"));
}

TEST_F(RevisionManagerTest, DownloadsFromADeletedRevisionSwitchToTheNewest)
{
    _server.Publish({{"a", ToBytes("second a")}});
    _server.Publish({{"a", ToBytes("third a")}});
    const Task<bool> download = _manager->DownloadAsync("a");
    StepSeconds(2);
    ASSERT_TRUE(download.IsRunning());

    Await(_server.AnnounceAsync());
    EXPECT_TRUE(Await(download, 0.5f));
    EXPECT_EQ(ContentOf("a"), "third a");
}

TEST_F(RevisionManagerTest, CreatingANewManagerCancelsTheOldOnesDownloads)
{
    _server.Process().Command("file /a.enc slow 2");
    _server.Process().Command("file song missing");
    const auto former = _manager;
    const Task<bool> running = former->DownloadAsync("a");
    const Task<bool> pausing = former->DownloadAsync("Plain/song");
    Step(2);

    Start();
    EXPECT_TRUE(running.IsCancelled());
    EXPECT_TRUE(pausing.IsCancelled());
    Await(_manager->DownloadAsync("b/with 空白"));
    former->OnBatchDownloadCompleted();
    former->DeleteResourceList();
    EXPECT_TRUE(former->DownloadAsync("a").IsCancelled());
    EXPECT_THAT(RevisionManager::Create()->DownloadedItems(),
                ElementsAre(Pair("b/with 空白", _server.Current().Revision)));
}

TEST_F(RevisionManagerTest, ADamagedLocalListRestartsAllDownloads)
{
    DownloadBatch();
    std::filesystem::resize_file(Places::Persistent() / List, 9);
    Start();
    ExpectError("cannot be read");
    EXPECT_EQ(Batch().size(), 4u);
}

TEST_F(RevisionManagerTest, AFileListCannotReachOutsideTheDownloadFolder)
{
    const auto outside = Places::Data() / "plain-outside";
    WriteTextFile(outside, "mine");
    WriteFile(Places::Persistent() / List, Serialize(DownloadStore::Versions{{"../plain-outside", 1}}));
    const ResourceList evil{{"../plain-outside", {2, 5}}, {outside.string(), {2, 5}}, {"a", {1, 32}}};
    WriteFile(_server.Current().Folder() / (List + ".enc"), Config::Instance().AssetCipher().Encrypt(Serialize(evil)));

    Start();
    EXPECT_EQ(TakeErrors().size(), 3u);
    EXPECT_THAT(Batch(), ElementsAre("a"));
    EXPECT_EQ(ReadTextFile(outside), "mine");
}

TEST_F(RevisionManagerTest, DeletingAllDownloadsKeepsThePlayersRecordings)
{
    DownloadBatch();
    _manager->DeleteFiles([](const std::string& path, int) { return path.starts_with("Plain/"); });
    Start();
    EXPECT_THAT(Batch(), ElementsAre("Plain/song"));
    EXPECT_THAT(FilesOnDisk(), UnorderedElementsAre(List, "a.enc", "b/with 空白.enc"));

    WriteTextFile(Places::Persistent() / "SavedGameData/mix.wav", "mine");
    WriteTextFile(Places::Persistent() / "unlisted/file", "stray");
    _manager->DeleteResourceList();
    EXPECT_THAT(FilesOnDisk(), ElementsAre("SavedGameData/mix.wav"));
    EXPECT_THAT(_manager->DownloadedItems(), ElementsAre(Pair(List, 0)));
    Await(_server.AnnounceAsync());
    EXPECT_THAT(Batch(), UnorderedElementsAre(List, "a", "b/with 空白", "Plain/song"));
}

} // namespace
} // namespace Orvel::AssetManagement
