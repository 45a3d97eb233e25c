// These tests make calls to a real server, through all filters.

#include "assets/downloads/RequestException.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/loaders/QZVAssetLoader.h"
#include "assets/sound/testing/HeardSounds.h"
#include "core/Files.h"
#include "core/Serializer.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVTable.h"
#include "framework/popup/testing/PopupTest.h"
#include "master/cards/CardMaster.h"
#include "master/live/LiveCutinMaster.h"
#include "master/system/ConditionMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/testing/TestServer.h"
#include "shared/Config.h"
#include "shared/Player.h"
#include "shared/api/ISystemService.h"
#include "shared/resources/testing/TestResources.h"

namespace {

using namespace Shared::Services;
using testing::Contains;
using testing::IsEmpty;

class RevisionFollowUpTest : public PopupTest {
protected:
    RevisionFollowUpTest() { Await(ApiClient::InitializeAsync()); }

    static Task<> PingAsync() { return ApiClient::Create<ISystemService>().PingAsync(); }

    // Restricts downloads to paths with this prefix, as a login does with its own filter. This also leaves out the file
    // that lists all downloads, so that only the test's own files count towards the size of a download.
    static void AdmitOnly(std::string prefix)
    {
        RevisionManager::Instance()->UpdateFilter(
            [prefix](const std::string& path) { return path.starts_with(prefix); });
    }

    static bool IsDownloaded(const std::string& path)
    {
        return RevisionManager::Instance()->DownloadedItems().contains(path);
    }

    TestResources _resources;
    TestServer _server{_resources.Folder()};
};

TEST_F(RevisionFollowUpTest, NoFilesAreDownloadedBeforeTheLogin)
{
    const auto published = _resources.Publish({{"plain/test/a", Bytes(10)}});
    Await(PingAsync());
    EXPECT_EQ(RevisionManager::Instance()->ServerRevision(), published.Revision);
    EXPECT_EQ(RevisionManager::Instance()->CurrentAssetBaseUrl(),
              _server.WebAddress() + "/resources/" + published.Hash + "/");
    EXPECT_FALSE(IsDownloaded("plain/test/a"));
}

TEST_F(RevisionFollowUpTest, DownloadsFromOneMegabyteNeedConfirmation)
{
    HeardSounds sounds;
    AdmitOnly("plain/test/");
    _resources.Publish({{"plain/test/a", Bytes(1'048'574)}, {"plain/test/b", Bytes(1)}});
    Await(PingAsync());
    EXPECT_TRUE(IsDownloaded("plain/test/a") && IsDownloaded("plain/test/b"));
    EXPECT_THAT(sounds.Take(), IsEmpty());

    _resources.Publish({{"plain/test/c", Bytes(1'048'576)}});
    const Task<> ping = PingAsync();
    StepUntil([] { return Shows("下載容量：約1.00MB"); });
    StepSeconds(1);
    EXPECT_FALSE(IsDownloaded("plain/test/c"));
    Press("確定");
    Await(ping);
    EXPECT_TRUE(IsDownloaded("plain/test/c"));
    EXPECT_THAT(sounds.Take(), Contains(OutgameSE::DownloadFinished));
    EXPECT_FALSE(InputBlockController::IsBlocking());
}

TEST_F(RevisionFollowUpTest, ADownloadOfFourGigabytesShowsItsCorrectSize)
{
    using namespace Orvel::AssetManagement;
    ResourceList list;
    for (const char* name : {"a", "b", "c", "d"})
        list[fmt::format("plain/test/{}", name)] = {.Revision = 1, .Size = 1 << 30};
    WriteFile(_resources.Publish({{"plain/test/a", Bytes(1)}}).Folder() / ToEncryptedPath(ResourceListFileName),
              Orvel::Config::Instance().AssetCipher().Encrypt(Serialize(list)));

    AdmitOnly("plain/test/");
    const Task<> ping = PingAsync();
    StepUntil([] { return Shows("下載容量：約4096.00MB"); });
}

TEST_F(RevisionFollowUpTest, AChangedTableTakesEffectWithoutARestart)
{
    FillTable<RarityMaster>({{.Id = 1, .MaxLevels = {10}}});
    AdmitOnly("Master/CardMaster");
    _resources.PublishTable<CardMaster>({{.Id = 1, .RarityPrimaryKey = 1, .CardName = "舊"}});
    Await(PingAsync());
    const auto card = std::make_shared<Shared::Objects::Card>();
    card->Id = 1;
    Player::Data = std::make_shared<UserResponse>();
    Player::Data->Inventory.Cards.insert_or_assign(1, card);
    const CardMaster* before = card->Master();

    Await(PingAsync());
    EXPECT_EQ(CardMaster::Get(1), before) << "without a new revision, the tables must stay in memory";

    _resources.PublishTable<CardMaster>({{.Id = 1, .RarityPrimaryKey = 1, .CardName = "新"}});
    Await(PingAsync());
    EXPECT_EQ(card->Master()->CardName, "新");
    EXPECT_EQ(before->CardName, "舊");
}

TEST_F(RevisionFollowUpTest, TheDefaultHitSoundReplacesAWithdrawnSound)
{
    AdmitOnly("Master/");
    Await(PingAsync());
    Player::Data = std::make_shared<UserResponse>();
    Player::Data->LiveSEs[LiveSECategory::Tap1] = 999;
    _resources.PublishTable<ConditionMaster>({});
    Await(PingAsync());
    EXPECT_EQ(Player::Data->LiveSEs.at(LiveSECategory::Tap1), 101);
}

TEST_F(RevisionFollowUpTest, AnUpdateDownloadsNothingIfItsFileListIsMissing)
{
    AdmitOnly("Master/Test");
    const auto published = _resources.Publish({{"Master/Test.msgpack", Bytes(10)}});
    std::filesystem::remove(published.Folder() / "Master/Test.msgpack.enc");
    const Task<> update = PingAsync();
    Press("中斷");
    EXPECT_THROW(Await(update), Orvel::Network::RequestException);

    _resources.Publish({{"Master/Test.msgpack", Bytes(20)}});
    _server.Command("file ResourceList missing");
    for (int call = 0; call < 2; ++call)
        EXPECT_THROW(Await(PingAsync()), Orvel::Network::RequestException);
    EXPECT_FALSE(IsDownloaded("Master/Test.msgpack"));
}

TEST_F(RevisionFollowUpTest, ACancelledUpdateLeavesTheTablesConsistent)
{
    AdmitOnly("Master/");
    Await(PingAsync());
    const std::size_t conditionCount = ConditionMaster::GetList().size();

    _resources.PublishTable<ConditionMaster>({{.Id = 999'999}});
    const auto published = _resources.PublishTable<LiveCutinMaster>({{.Id = 1, .ConditionsPrimaryKey = {999'999}}});
    std::filesystem::remove(published.Folder() / "Master/ConditionMaster.msgpack.enc");
    const Task<> update = PingAsync();
    Press("中斷");
    EXPECT_THROW(Await(update), Orvel::Network::RequestException);

    EXPECT_EQ(ConditionMaster::GetList().size(), conditionCount);
    for (const LiveCutinMaster* cutin : LiveCutinMaster::GetList())
        EXPECT_NO_THROW(cutin->Conditions());
}

TEST_F(RevisionFollowUpTest, StoriesShowNewItemNamesOnceADelayedUpdateSucceeds)
{
    using Orvel::ADV::ADVTable;
    Orvel::ADV::ADVAssetLoader::SetLoader(QZVAssetLoader::Default());
    const auto publish = [this](std::string_view name) {
        _resources.Publish({{"adv/settings/item_table.txt", ToBytes(fmt::format("key:{}", name))}});
    };
    const auto nameInStory = [] {
        Await(ADVTable::LoadAllAsync());
        return ADVTable::Resolve(ADVTable::Item(), "key");
    };
    AdmitOnly("adv/settings/");
    publish("old");
    Await(PingAsync());
    publish("new");
    _server.Command("file ResourceList missing");
    EXPECT_THROW(Await(PingAsync()), Orvel::Network::RequestException);
    EXPECT_EQ(nameInStory(), "old");

    StepSeconds(61); // for a minute after a failure, the list of files is not requested again
    Await(PingAsync());
    EXPECT_EQ(nameInStory(), "new");
}

} // namespace
