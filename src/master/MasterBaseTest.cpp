#include "master/MasterBase.h"

#include "core/Files.h"
#include "core/Places.h"
#include "core/RecordTable.h"
#include "core/Serializer.h"
#include "master/MasterLoader.h"
#include "master/MasterRegistration.h"
#include "master/testing/FillTable.h"
#include "shared/Config.h"

namespace {

using Orvel::AssetManagement::MasterLoader;
using testing::ElementsAre;
using testing::ThrowsMessage;

enum class Season { Spring = 1 };

const EnumTable& DescribeEnum(Season)
{
    static const EnumTable table{{Season::Spring, "Spring"}};
    return table;
}

struct TreeMaster : MasterBase<int, TreeMaster> {
    int Id = 0;
    std::string Name = "unset";

    int PrimaryKey() const { return Id; }
    static const RecordTable<TreeMaster>& Describe()
    {
        static const RecordTable<TreeMaster> table{
            "TreeMaster", {0, "Id", &TreeMaster::Id}, {1, "Name", &TreeMaster::Name}};
        return table;
    }
};

struct GardenMaster : MasterBase<std::tuple<int, Season, bool>, GardenMaster> {
    int Id = 0;
    std::vector<int> TreesPrimaryKey;

    std::vector<const TreeMaster*> Trees() const { return Follow<TreeMaster>(TreesPrimaryKey); }

    std::tuple<int, Season, bool> PrimaryKey() const { return {Id, Season::Spring, true}; }
    static const RecordTable<GardenMaster>& Describe()
    {
        static const RecordTable<GardenMaster> table{
            "GardenMaster", {0, "Id", &GardenMaster::Id}, {1, "TreesPrimaryKey", &GardenMaster::TreesPrimaryKey}};
        return table;
    }
};

const MasterRegistration<TreeMaster> treeRegistration;
const MasterRegistration<GardenMaster> gardenRegistration;

void Download(const std::string& table, std::string_view hex)
{
    WriteFile(Places::Persistent() / "Master" / (table + ".msgpack.enc"),
              Orvel::Config::Instance().AssetCipher().Encrypt(FromHex(hex).value()));
}

TEST(MasterBase, ATableWithoutFileIsEmpty)
{
    EXPECT_FALSE(TreeMaster::Any());
    EXPECT_TRUE(TreeMaster::All([](auto) { return false; }));
    EXPECT_EQ(TreeMaster::GetOrDefault(5), nullptr);
    EXPECT_EQ(TreeMaster::FirstOrDefault(), nullptr);
    EXPECT_THROW(TreeMaster::First(), MasterNotFoundError);
    EXPECT_THAT([] { TreeMaster::Get(5); }, ThrowsMessage<MasterNotFoundError>("Type: TreeMaster Key: 5"));
    EXPECT_THAT([] { GardenMaster::Get({1, Season::Spring, false}); },
                ThrowsMessage<MasterNotFoundError>("Type: GardenMaster Key: (1, Spring, False)"));
}

TEST(MasterBase, RowsKeepTheOrderAndKeysOfTheFile)
{
    Download("TreeMaster", "83 09 93 01 A1 61 C3  05 C0  02 91 02");
    EXPECT_THAT(TreeMaster::Select(&TreeMaster::Name), ElementsAre("a", ""));
    EXPECT_EQ(TreeMaster::Get(9)->Id, 1);
    EXPECT_EQ(TreeMaster::GetOrDefault(1), nullptr);
    EXPECT_EQ(TreeMaster::GetOrDefault(5, TreeMaster::Get(2)), TreeMaster::Get(2));
    EXPECT_THAT(TreeMaster::Where([](const TreeMaster* tree) { return tree->Id > 1; }),
                ElementsAre(TreeMaster::Get(2)));
}

TEST(MasterBase, ADamagedTableIsReadAgainAtTheNextLookup)
{
    for (const char* hex : {"81 92 01 01 90", "81 C0 90", "82 93 01 01 C3 90 93 01 01 C3 90", "81 93 01 01 C3 91 C0"}) {
        Download("GardenMaster", hex);
        EXPECT_THROW(GardenMaster::Any(), SerializationError) << hex;
    }
    Download("GardenMaster", "81 93 01 01 C3 91 07");
    EXPECT_EQ(GardenMaster::Get({1, Season::Spring, true})->Id, 7);
}

TEST(MasterBase, AnUnencryptedFileIsUsedOnlyInDeveloperMode)
{
    WriteFile(Places::Persistent() / "Master/TreeMaster.msgpack", FromHex("81 01 91 01").value());
    EXPECT_FALSE(TreeMaster::Any());
    MasterLoader::UsePlain = true;
    EXPECT_FALSE(TreeMaster::Any()) << "the empty table must stay in use until the cache is cleared";
    MasterLoader::ClearCacheAll();
    EXPECT_TRUE(TreeMaster::Any());
}

TEST(MasterBase, OldRowsStayValidAfterTheTablesAreReloaded)
{
    Download("TreeMaster", "81 01 92 01 A3 6F6C64");
    FillTable<GardenMaster>({{.Id = 1, .TreesPrimaryKey = {1}}, {.Id = 2, .TreesPrimaryKey = {1, 4}}});
    const GardenMaster* old = GardenMaster::First();
    EXPECT_EQ(old->Trees().at(0)->Name, "old");
    EXPECT_THROW(GardenMaster::GetList().back()->Trees(), MasterNotFoundError);

    Download("TreeMaster", "81 01 92 01 A3 6E6577");
    std::string seenByHandler;
    MasterLoader::OnClearCacheAll([&] { seenByHandler = TreeMaster::Get(1)->Name; });
    MasterLoader::ClearCacheAll();
    EXPECT_EQ(seenByHandler, "new");
    EXPECT_EQ(old->Trees().at(0)->Name, "old");
    EXPECT_EQ(GardenMaster::First()->Trees().at(0)->Name, "new");
}

} // namespace
