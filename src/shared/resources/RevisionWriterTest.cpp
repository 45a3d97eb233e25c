#include "shared/resources/RevisionWriter.h"

#include "core/Files.h"
#include "core/Serializer.h"
#include "shared/Config.h"
#include "shared/resources/testing/TestResources.h"

namespace Orvel::AssetManagement {
namespace {

class RevisionWriterTest : public testing::Test {
protected:
    PublishedRevision Publish(const std::map<std::string, std::string>& files)
    {
        RevisionWriter writer(folder.Path());
        for (const auto& [path, content] : files)
            writer.Put(path, AsBytes(content));
        return writer.Publish();
    }

    TemporaryFolder folder;
};

TEST_F(RevisionWriterTest, EveryPublishedFileIsInTheResourceList)
{
    const PublishedRevision revision = Publish({{"ondemand/a.txt", "secret"}, {"Plain/b.acb", "open"}});
    EXPECT_EQ(PublishedRevision::Current(folder.Path())->Hash, revision.Hash);

    const auto decipher = [&](const char* name) {
        return Config::Instance().AssetCipher().Decrypt(ReadFile(revision.Folder() / name).value());
    };
    EXPECT_EQ(AsText(decipher("ondemand/a.txt.enc")), "secret");
    EXPECT_EQ(ReadTextFile(revision.Folder() / "Plain/b.acb"), "open");

    using Entry = std::pair<std::uint32_t, int>;
    const auto list = Deserialize<std::map<std::string, Entry>>(decipher("AndroidResourceList.msgpack.enc"));
    EXPECT_THAT(list, testing::ElementsAre(testing::Pair("AndroidResourceList.msgpack",
                                                         testing::Pair(revision.Revision, testing::Gt(0))),
                                           testing::Pair("Plain/b.acb", Entry(revision.Revision, 4)),
                                           testing::Pair("ondemand/a.txt", Entry(revision.Revision, 32))));
}

TEST_F(RevisionWriterTest, ANewRevisionTakesItsNumberFromTheClock)
{
    constexpr std::uint32_t TwoYearsOfSeconds = 60'000'000;
    PublishedRevision copied = Publish({{"story", "1"}});
    EXPECT_GT(copied.Revision, TwoYearsOfSeconds);
    copied.Revision = 5;
    copied.MakeCurrent();
    EXPECT_GT(Publish({{"story", "1"}, {"song", "1"}}).Revision, TwoYearsOfSeconds);
}

TEST_F(RevisionWriterTest, OnlyChangedFilesGetANewVersion)
{
    const PublishedRevision first = Publish({{"same", "1"}, {"changed", "1"}, {"withdrawn", "1"}});
    EXPECT_EQ(Publish({{"same", "1"}, {"changed", "1"}, {"withdrawn", "1"}}).Hash, first.Hash);

    const PublishedRevision second = Publish({{"same", "1"}, {"changed", "2"}, {"withdrawn", "1"}});
    EXPECT_GT(second.Revision, first.Revision);
    EXPECT_EQ(first.Read("changed"), ToBytes("1"));

    const PublishedRevision third = Publish({{"same", "1"}, {"changed", "2"}});
    const ResourceList list = third.ReadList();
    EXPECT_EQ(list.at("same").Revision, first.Revision);
    EXPECT_EQ(list.at("changed").Revision, second.Revision);
    EXPECT_FALSE(list.contains("withdrawn"));
    EXPECT_EQ(third.Read("same"), ToBytes("1"));
    EXPECT_TRUE(exists(second.Folder()));
    EXPECT_FALSE(exists(first.Folder()));
}

TEST_F(RevisionWriterTest, AFileIsMadeAgainOnlyIfItsSourcesHaveChanged)
{
    int asked = 0;
    std::set<std::string> hashes;
    for (const char* stamp : {"monday", "monday", "tuesday", "tuesday"}) {
        RevisionWriter writer(folder.Path());
        writer.Put("song", stamp, [&] { return ++asked, ToBytes("the same"); });
        hashes.insert(writer.Publish().Hash);
    }
    EXPECT_EQ(asked, 2);
    EXPECT_EQ(hashes.size(), 1);
}

TEST_F(RevisionWriterTest, MissingOrDifferentlyEncryptedFilesAreRewritten)
{
    remove(Publish({{"a", "1"}}).Folder() / "a.enc");
    EXPECT_EQ(Publish({{"a", "1"}}).Read("a"), ToBytes("1"));

    Config::Instance().AssetCryptoKey = ToBase64(SecureRandom(16));
    EXPECT_EQ(Publish({{"a", "1"}}).Read("a"), ToBytes("1"));
}

TEST_F(RevisionWriterTest, AFailedPublicationKeepsTheCurrentRevision)
{
    const PublishedRevision first = Publish({{"a", "1"}});
    EXPECT_THROW(Publish({{"a", "2"}, {"b/../../c", "1"}}), std::invalid_argument);
    EXPECT_EQ(PublishedRevision::Current(folder.Path())->Hash, first.Hash);
    EXPECT_EQ(Publish({{"a", "1"}, {"b", "1"}}).Read("a"), ToBytes("1"));
}

TEST(TestResources, PublishingTestFilesKeepsThePackedFilesUnchanged)
{
    const PublishedRevision packed = PublishedRevision::Current(PublishedRevision::TestFolder()).value();
    const TestResources resources;
    resources.Publish({{"one", ToBytes("1")}, {"two", ToBytes("2")}});
    const PublishedRevision latest = resources.Publish({{"one", std::nullopt}});

    EXPECT_GT(latest.Revision, packed.Revision);
    EXPECT_EQ(latest.ReadList().size(), packed.ReadList().size() + 1);
    EXPECT_EQ(PublishedRevision::Current(PublishedRevision::TestFolder())->Hash, packed.Hash);
}

} // namespace
} // namespace Orvel::AssetManagement
