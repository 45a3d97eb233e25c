// Tests what happens when the disk or the file server fails during a download, or damages a downloaded file.

#include "assets/caches/TextureCache.h"
#include "assets/downloads/DownloadLedger.h"
#include "assets/downloads/FileDownloader.h"
#include "assets/testing/ResourceServer.h"
#include "core/Cipher.h"
#include "core/Files.h"
#include "core/Places.h"
#include "engine/testing/EngineTest.h"
#include "shared/Config.h"

namespace {

namespace fs = std::filesystem;
using Orvel::AssetManagement::DownloadLedger;
using Orvel::AssetManagement::DownloadStore;
using Orvel::Network::RequestException;
using testing::Each;
using testing::HasSubstr;

void Garble(const fs::path& file)
{
    Bytes bytes = *ReadFile(file);
    for (std::size_t index = bytes.size() / 2; index < bytes.size(); ++index)
        bytes[index] ^= 0x55;
    WriteFile(file, bytes);
}

const std::pair<const char*, void (*)(const fs::path&)> Damages[] = {
    {"emptied", [](const fs::path& file) { resize_file(file, 0); }},
    {"halved", [](const fs::path& file) { resize_file(file, file_size(file) / 2); }},
    {"garbled", Garble},
    {"deleted", [](const fs::path& file) { remove(file); }},
};

class DamagedDownloadsTest : public EngineTest {
protected:
    DamagedDownloadsTest()
    {
        LocalResources::Changes files{
            {"Master/Table", Bytes(400, 1)}, {"large", Bytes(3 << 20, 3)}, {"whole", Bytes(400, 2)}};
        for (int number = 0; number <= TextureCache::ParallelLoadLimit; ++number)
            files[Picture(number)] = LocalResources::Png(6, 4);
        _server.Publish(files);
        RevisionManager::Create();
        Await(_server.AnnounceAsync());
    }

    static std::string Picture(int number) { return fmt::format("ondemand/{}.png", number); }
    static auto LoadAsync(int number) { return TextureCache::Instance().GetOrLoadAsync(Picture(number)); }

    static bool IsListed(const std::string& path)
    {
        return RevisionManager::Instance()->DownloadedItems().contains(path);
    }

    static void Download(const std::string& path)
    {
        Await(RevisionManager::Instance()->DownloadAsync(path));
        Step(); // lets the worker thread take the file's fingerprint
    }

    void StartAgain()
    {
        DownloadStore(Places::Persistent()).DeleteDamaged();
        RevisionManager::Create();
        Await(_server.AnnounceAsync());
    }

    ResourceServer _server;
};

TEST_F(DamagedDownloadsTest, TheNextStartDiscardsOnlyTheDamagedFile)
{
    Download("whole");
    for (const std::string path : {"Master/Table", "large"}) {
        for (const auto& [name, damage] : Damages) {
            Download(path);
            damage(Places::Persistent() / (path + ".enc"));
            StartAgain();
            EXPECT_FALSE(IsListed(path)) << path << " " << name;
            EXPECT_TRUE(IsListed("whole")) << path << " " << name;
        }
    }
}

TEST_F(DamagedDownloadsTest, DamagedFilesAreDetectedWithoutTheFingerprintFile)
{
    Download("whole");
    // This test uses a copy of the folder, because the program keeps the fingerprints of its own folder in memory.
    const TemporaryFolder copy;
    fs::copy(Places::Persistent(), copy.Path(), fs::copy_options::recursive);
    const auto isTrusted = [&copy] {
        DownloadStore store(copy.Path());
        EXPECT_TRUE(store.Items().contains("whole"));
        store.DeleteDamaged();
        return store.Items().contains("whole");
    };
    ASSERT_TRUE(isTrusted());

    Garble(copy.Path() / "whole.enc");
    remove(copy.Path() / DownloadLedger::FingerprintsFileName);
    EXPECT_FALSE(isTrusted());
}

TEST_F(DamagedDownloadsTest, ChangingTheEncryptionKeyDiscardsAllDownloads)
{
    // Several tables are needed: by chance, one file in 256 can also be decrypted with a wrong key.
    _server.Publish({{"Master/2", Bytes(400)}, {"Master/3", Bytes(400)}, {"Master/4", Bytes(400)}});
    Await(_server.AnnounceAsync());
    for (const char* path : {"Master/Table", "Master/2", "Master/3", "Master/4", "whole"})
        Download(path);
    Orvel::Config::Instance().AssetCryptoKey = ToBase64(SecureRandom(16));
    DownloadStore store(Places::Persistent());
    store.DeleteDamaged();
    EXPECT_FALSE(store.Items().contains("Master/Table"));
    EXPECT_FALSE(store.Items().contains("whole"));
}

TEST_F(DamagedDownloadsTest, ADamagedPictureIsFetchedAgainWhenItIsWanted)
{
    Await(LoadAsync(0));
    for (const auto& [name, damage] : Damages) {
        damage(Places::Persistent() / (Picture(0) + ".enc"));
        TextureCache::Instance().ClearAll();
        EXPECT_NE(Await(LoadAsync(0)), nullptr) << name;
    }

    Garble(Places::Persistent() / (Picture(0) + ".enc"));
    TextureCache::Instance().ClearAll();
    RevisionManager::Instance()->AssetBaseUrlGetter = [](const auto&, auto) { return "file:///nowhere/"; };
    EXPECT_EQ(Await(LoadAsync(0)), nullptr) << "a damaged picture that cannot be downloaded again must give null";
    ExpectError("Cannot fetch");
}

TEST_F(DamagedDownloadsTest, UnavailablePicturesDoNotDelayOtherPictures)
{
    Await(LoadAsync(0));
    TextureCache::Instance().ClearAll();
    const auto address = std::exchange(RevisionManager::Instance()->AssetBaseUrlGetter,
                                       [](const auto&, auto) { return "file:///nowhere/"; });
    std::vector<Task<std::shared_ptr<Texture>>> stuck;
    for (int number = 1; number <= TextureCache::ParallelLoadLimit; ++number)
        stuck.push_back(LoadAsync(number));

    EXPECT_NE(Await(LoadAsync(0), 0.2f), nullptr);
    for (const auto& load : stuck)
        EXPECT_EQ(Await(load, 10), nullptr);
    EXPECT_TRUE(LoadAsync(1).IsDone())
        << "a picture that has just failed must not be requested again at once, because a screen may show it ten times";
    EXPECT_THAT(TakeErrors(), Each(HasSubstr("Cannot fetch")));

    StepSeconds(5);
    RevisionManager::Instance()->AssetBaseUrlGetter = address;
    EXPECT_NE(Await(LoadAsync(1)), nullptr);
}

TEST_F(DamagedDownloadsTest, DownloadsContinueWhenTheirListCannotBeWritten)
{
    Download("whole");
    const fs::path list = Places::Persistent() / RevisionManager::FileName;
    remove(list);
    create_directories(list / "in the way");
    RevisionManager::Instance()->DeleteFiles([](const std::string& path, int) { return path == "whole"; });
    EXPECT_FALSE(exists(Places::Persistent() / "whole.enc"));
    Download("large");
    RevisionManager::Instance()->OnBatchDownloadCompleted();
    EXPECT_THAT(TakeErrors(), Each(HasSubstr("Cannot write")));

    remove_all(list);
    StartAgain();
    EXPECT_TRUE(IsListed("large"));
    EXPECT_FALSE(IsListed("whole"));
}

TEST_F(DamagedDownloadsTest, AWriteFailureIsReportedAsAStorageError)
{
    WriteTextFile(Places::Persistent() / "Master", "a file where the folder belongs");
    std::uint32_t code = 0;
    FileDownloader::RetryConfirm = [&code](RequestException error) { return code = error.Code(), DoneTask(true); };
    EXPECT_FALSE(Await(RevisionManager::Instance()->DownloadAsync("Master/Table")));
    EXPECT_EQ(code, RequestException::CannotStore);
}

} // namespace
