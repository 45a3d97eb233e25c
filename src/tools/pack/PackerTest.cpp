#include "tools/pack/Packer.h"

#include "core/ArchiveFile.h"
#include "core/Files.h"
#include "core/RecordTable.h"
#include "core/Serializer.h"
#include "master/MasterRegistration.h"
#include "shared/helpers/CommonTextType.h"

namespace {

using namespace Orvel::AssetManagement;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using testing::StartsWith;

enum class Kind { Solid, Liquid };

const EnumTable& DescribeEnum(Kind)
{
    static const EnumTable table{{Kind::Solid, "Solid"}, {Kind::Liquid, "Liquid"}};
    return table;
}

struct ThingMaster : MasterBase<int, ThingMaster> {
    int Id = 0;
    std::string Name;
    Kind Type{};
    std::vector<float> Rates;
    bool IsHidden = false;
    Date StartDate;
    Date EndDate;
    std::vector<int> PartsPrimaryKey;
    int SpareId = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ThingMaster>& Describe()
    {
        static const RecordTable<ThingMaster> table{
            "ThingMaster",
            {0, "Id", &ThingMaster::Id},
            {1, "Name", &ThingMaster::Name},
            {2, "Type", &ThingMaster::Type},
            {3, "Rates", &ThingMaster::Rates},
            {4, "IsHidden", &ThingMaster::IsHidden},
            {5, "StartDate", &ThingMaster::StartDate},
            {6, "EndDate", &ThingMaster::EndDate},
            {7, "PartsPrimaryKey", &ThingMaster::PartsPrimaryKey, "ThingMaster"},
            {8, "SpareId", &ThingMaster::SpareId},
        };
        return table;
    }
};

const MasterRegistration<ThingMaster> thingRegistration;

class PackerTest : public testing::Test {
protected:
    void SetUp() override { std::filesystem::current_path(folder.Path()); }

    std::vector<std::string> Pack(bool hasMedia = false)
    {
        Packer::Problems problems;
        revision = Packer::Pack({{"a", "b"}, hasMedia, "out"}, problems);
        return problems.Messages();
    }

    TemporaryFolder folder;
    std::optional<PublishedRevision> revision;
};

TEST_F(PackerTest, ATextFileBecomesTheRowsOfATable)
{
    WriteTextFile("a/tables/things/ThingMaster.txt", R"(#Things.
columns Id Name Type
default IsHidden=true StartDate=2024-03-10T15:00

9 "夜 \"里\"\n見" Liquid   # a remark
# between the lines of a row
    Rates=[0.5, 1
           -2] Parts=[3 9]
3 - 7 IsHidden=false Name=#FF4FA8
default
5
)");
    WriteTextFile("b/tables/ThingMaster.more.txt", "Id=1 Name=\"-\"");
    for (const char* leftByAnEditor : {".ThingMaster.txt.swp", "#ThingMaster.txt#", "ThingMaster.txt~"})
        WriteTextFile(std::string("a/tables/things/") + leftByAnEditor, "Id=7");
    ASSERT_THAT(Pack(), IsEmpty());
    revision->UseTables();

    EXPECT_THAT(ThingMaster::Select(&ThingMaster::Id), ElementsAre(9, 3, 5, 1));
    EXPECT_THAT(ThingMaster::Select(&ThingMaster::Name), ElementsAre("夜 \"里\"\n見", "#FF4FA8", "", "-"));
    EXPECT_THAT(ThingMaster::Select(&ThingMaster::Type), ElementsAre(Kind::Liquid, Kind{7}, Kind{}, Kind{}));
    EXPECT_THAT(ThingMaster::Select(&ThingMaster::IsHidden), ElementsAre(true, false, false, false));
    EXPECT_THAT(ThingMaster::Get(9)->Rates, ElementsAre(0.5f, 1, -2));
    EXPECT_THAT(ThingMaster::Get(9)->PartsPrimaryKey, ElementsAre(3, 9));
    EXPECT_EQ(ThingMaster::Get(9)->StartDate, Date(2024, 3, 10, 15));
    EXPECT_EQ(ThingMaster::Get(5)->StartDate, Date(2020, 1, 1));
    EXPECT_EQ(ThingMaster::Get(5)->EndDate, Date(2099, 12, 31, 23, 59, 59));
}

TEST_F(PackerTest, FaultyTablesAreReportedWithFileAndLine)
{
    struct Case {
        const char* Rows;
        const char* Checks;
        const char* Message; // empty when no problem is expected
    };
    const Case cases[] = {
        {"Id=1\n\nId=x", "", "3: Id: expected a whole number, found \"x\""},
        {"Id=3000000000", "", "1: Id: expected a number that fits into 32 bits"},
        {"Id=1 Type=Gas", "", "1: Type: expected one of Solid, Liquid"},
        {"Id=1 EndDate=2023-02-29", "", "1: EndDate: expected a date"},
        {"Id=1 Rates=1", "", "1: Rates: expected a list"},
        {"Id=1 Rates=[1 x]", "", "1: Rates: expected a number, found \"x\""},
        {"Id=1 Rates=1]", "", "1: unexpected \"]\""},
        {"Id=1\n  Rates=[1\n  2", "", "2: this list has no closing ]"},
        {"Id=1 Name=\"open\nId=2", "", "1: this text has no closing quote"},
        {"Id=1 Name= Type=1", "", "1: a value is missing"},
        {"columns Id Nmae\n1 a\n2 b", "", "1: ThingMaster has no member \"Nmae\""},
        {"columns Id Name\n1 two words", "", "2: there is no column for \"words\""},
        {"columns Id\n1 Id=2", "", "2: Id is given twice"},
        {"default Type=Gas\nId=1\nId=2", "", "1: Type: expected one of"},
        {"Id=1\nId=1", "", "2: the key 1 is already used in a/tables/ThingMaster.txt:1"},
        {"Id=1\n  Parts=[1 0]", "", "2: PartsPrimaryKey names ThingMaster 0, which does not exist"},
        {"Id=1 Parts=[0]", "optional ThingMaster Parts", ""},
        {"Id=1\nId=2 SpareId=3", "refers ThingMaster SpareId ThingMaster", "2: SpareId names ThingMaster 3"},
        {"Id=2\nId=1", "sorted ThingMaster Id", "2: rows must be in ascending order of Id, but 1 comes after 2"},
        {"Id=3\nId=1 Type=1\nId=2", "sorted ThingMaster Id within Type", "3: rows must be in ascending order"},
        {"Id=2\nId=5", "sorted ThingMaster Id=1",
         "1: Id is 2, but must be 1 here, because players start with this number"},
        {"Id=0\nId=5", "sorted ThingMaster Id=1", ""},
        {"Id=1\nId=2 Type=1\nId=3", "numbered ThingMaster Id", ""},
        {"Id=0\nId=1\nId=3", "numbered ThingMaster Id=0", "3: Id is 3, but must be 2 here"},
        {"Id=1\nId=2\nId=4", "numbered ThingMaster Id", "3: Id is 4, but must be 3 here"},
        {"Id=1\nId=2 Type=1", "numbered ThingMaster Id within Type", "2: Id is 2, but must be 1 here"},
        {"Id=1 SpareId=1\nId=2 SpareId=1", "numbered ThingMaster SpareId", "2: SpareId is 1, but must be 2 here"},
        {"Id=1 Parts=[1]\nId=2\n  Parts=[]\n", "given ThingMaster Parts", "3: PartsPrimaryKey is empty"},
        {"Id=1 SpareId=1\nId=2 SpareId=1", "filled ThingMaster ThingMaster SpareId",
         "2: ThingMaster needs at least one row with SpareId=2"},
        {"Id=1 SpareId=1", "filled ThingMaster ThingMaster SpareId 1", ""},
        {"Id=1 SpareId=1", "filled ThingMaster ThingMaster SpareId 0",
         "1: ThingMaster has 1 rows with SpareId=1, but only 0"},
        {"Id=1 SpareId=1\nId=2 SpareId=2 Type=Liquid", "filled ThingMaster ThingMaster SpareId 1 Type=Liquid",
         "1: ThingMaster needs at least one row with SpareId=1 Type=Liquid"},
        {"Id=1 SpareId=1\nId=2 Parts=[1]\nId=3\n Parts=[1 2]", "filled ThingMaster ThingMaster SpareId=Parts",
         "4: ThingMaster needs at least one row with SpareId=2"},
        {"Id=1 SpareId=1\nId=2", "filled ThingMaster ThingMaster Id=SpareId",
         "2: ThingMaster needs at least one row with Id=0"},
        {"Id=1 SpareId=1\nId=2", "optional ThingMaster SpareId\nfilled ThingMaster ThingMaster Id=SpareId", ""},
        {"Id=1 SpareId=2\nId=2 SpareId=2\nId=3", "below ThingMaster Id SpareId ThingMaster SpareId",
         "2: Id is 2, but must be less than the SpareId of its ThingMaster, which is 2"},
        {"Id=1 Parts=[1] EndDate=2027-03-01\nId=2 Parts=[1]\nId=3 Parts=[2]\nId=4 Parts=[2 4]",
         "lasting ThingMaster Parts.Parts Parts", "3: Parts.Parts ends before Parts does"},
        {"Id=1 SpareId=1030004\nId=2 SpareId=4000001\nId=3 SpareId=3000009", "goals ThingMaster SpareId",
         "3: SpareId is 3000009, which missions and achievements cannot count"},
        {"Id=1 Name={1:F1}\nId=2 Name={2}", "format ThingMaster Name 2",
         "2: Name has an unmatched brace, or a placeholder for more"},
        {"Id=1 Name={0", "format ThingMaster Name 2", "1: Name has an unmatched brace"},
        {"Id=1\nId=2", "file ThingMaster icon_{Id:D3}.png", "2: the file icon_002.png is missing"},
        {"Id=1 Parts=[1 2]\nId=2", "file ThingMaster icon_{Parts:D3}.png", "1: the file icon_002.png is missing"},
        {"Id=1 Type=Liquid\nId=2", "file ThingMaster icon_{Id:D3}.png Type=Liquid", ""},
        {"Id=1 Name=icon_001\nId=2", "file ThingMaster {Name}.png", ""},
    };
    WriteTextFile("a/files/icon_001.png", "");
    for (const Case& each : cases) {
        SCOPED_TRACE(each.Rows);
        WriteTextFile("a/tables/ThingMaster.txt", each.Rows);
        WriteTextFile("a/tables/checks.txt", each.Checks);
        std::filesystem::remove_all("out");
        if (*each.Message)
            EXPECT_THAT(Pack(), ElementsAre(StartsWith(fmt::format("a/tables/ThingMaster.txt:{}", each.Message))));
        else
            EXPECT_THAT(Pack(), IsEmpty());
        EXPECT_EQ(PublishedRevision::Current("out").has_value(), !*each.Message);
    }
}

TEST_F(PackerTest, AnInvalidLineInTheListOfTableChecksIsReported)
{
    WriteTextFile("a/tables/ThingMaster.txt", "Id=1 SpareId=1");
    const std::pair<const char*, const char*> cases[] = {
        {"sorted ThingMaster Id Type", "expected \"within\", found \"Type\""},
        {"sort ThingMaster Id", "there is no such check"},
        {"below ThingMaster Id SpareId ThingMaster", "there is no such check, or it has the wrong number of words"},
        {"goals ThingMaster SpareId Id", "there is no such check, or it has the wrong number of words"},
        {"conditions ThingMaster Id", "there is no such check"},
    };
    for (const auto& [check, message] : cases) {
        SCOPED_TRACE(check);
        WriteTextFile("a/tables/checks.txt", check);
        EXPECT_THAT(Pack(), ElementsAre(StartsWith(fmt::format("a/tables/checks.txt:1: {}", message))));
    }
}

TEST_F(PackerTest, AnItemThatOutlastsItsLastUseIsReported)
{
    const struct {
        const char* Stock;
        const char* Gacha;
        const char* Draw;
        const char* Exchange;
        bool CanBeUsed;
    } cases[] = {
        {"", "", "", "", true},
        {"", "EndDate=2027-03-01", "", "", false},
        {"EndDate=2027-03-01", "EndDate=2027-03-01", "", "", true},
        {"EndDate=2027-03-02", "EndDate=2027-03-01", "", "", false},
        {"", "EndDate=2/5+7T06:00", "", "", true},
        {"", "", "DrawLimit=3", "", false},
        {"", "", "DrawLimit=3 IsResetLimitEveryday=true", "", true},
        {"", "Type=Audition", "DrawLimit=3", "", true},
        {"", "Type=Audition StepLoopCount=30", "DrawLimit=3", "", false},
        {"", "Type=Audition StepLoopCount=30", "DrawLimit=3", "RequiredStockId2=904 RequiredAmount2=1", true},
        {"", "EndDate=2027-03-01", "", "RequiredStockId1=904 RequiredAmount1=1 ExchangeCount=5", false},
        {"", "EndDate=2027-03-01", "", "RequiredStockId1=904 RequiredAmount1=1 ExchangeCount=5 ResetType=Daily", true},
    };
    WriteTextFile("a/tables/checks.txt", "optional StockMaster ViewCategory\noptional ExchangeItemMaster Exchange\n"
                                         "spendable StockMaster Category=GachaTicket");
    for (const auto& each : cases) {
        SCOPED_TRACE(fmt::format("{} / {} / {} / {}", each.Stock, each.Gacha, each.Draw, each.Exchange));
        WriteTextFile("a/tables/StockMaster.txt", fmt::format("Id=901\nId=904 Category=GachaTicket {}", each.Stock));
        WriteTextFile("a/tables/GachaMaster.txt", fmt::format("Id=3 {}", each.Gacha));
        WriteTextFile("a/tables/GachaDrawMaster.txt", fmt::format("Id=301 Gacha=3 Stock=904 {}", each.Draw));
        WriteTextFile("a/tables/ExchangeItemMaster.txt", fmt::format("Id=101 {}", each.Exchange));
        if (each.CanBeUsed)
            EXPECT_THAT(Pack(), IsEmpty());
        else
            EXPECT_THAT(Pack(),
                        ElementsAre(StartsWith("a/tables/StockMaster.txt:2: players can still own StockMaster 904 "
                                               "when the last draw")));
    }

    // Without gachas and exchanges, players cannot spend the ticket. With a row of CardStackItemMaster, they can use it
    // to stack cards.
    for (const char* table : {"GachaMaster", "GachaDrawMaster", "ExchangeItemMaster"})
        std::filesystem::remove(fmt::format("a/tables/{}.txt", table));
    WriteTextFile("a/tables/StockMaster.txt", "Id=904 Category=GachaTicket");
    EXPECT_THAT(Pack(), SizeIs(1));
    WriteTextFile("a/tables/CardStackItemMaster.txt", "Id=1 Stock=904");
    EXPECT_THAT(Pack(), IsEmpty());
}

TEST_F(PackerTest, AnOverrideMustFitTheTextThatItReplaces)
{
    const int oneArgument = std::to_underlying(CommonTextType::HonorIs);
    WriteTextFile("a/tables/checks.txt", "format ThingMaster Name common");
    WriteTextFile("a/tables/ThingMaster.txt", fmt::format("Id={} Name={{0}}", oneArgument));
    EXPECT_THAT(Pack(), IsEmpty());
    WriteTextFile("a/tables/ThingMaster.txt", fmt::format("Id={} Name={{1}}\nId=99999", oneArgument));
    EXPECT_THAT(Pack(), ElementsAre(testing::HasSubstr(":1: Name has"), testing::HasSubstr(":2: there is no common")));
}

TEST_F(PackerTest, EveryRewardMustExistInTheTables)
{
    WriteTextFile("a/tables/StockMaster.txt", "Id=1\nId=3 Category=Random\nId=4 Category=Random");
    WriteTextFile("a/tables/RandomStockMaster.txt", "OriginalStockId=3 StockId=1");
    WriteTextFile("a/tables/MusicMaster.txt", "Id=5\nId=6 HasMovie=true");
    WriteTextFile("a/tables/checks.txt", "optional StockMaster ViewCategory\noptional MusicMaster Unit\n"
                                         "optional CardAffectionRewardMaster RewardId\n"
                                         "rewards RewardMaster Category RewardId\n"
                                         "rewards CardAffectionRewardMaster Category RewardId");
    WriteTextFile("a/tables/CardAffectionRewardMaster.txt", "Id=1 Category=Episode");
    WriteTextFile("a/tables/RewardMaster.txt", "columns Id Category RewardId Amount\n"
                                               "1 Stock 1 1\n2 Stock 2 1\n3 Movie 5 1\n4 Movie 6 1\n5 Episode 0 1\n"
                                               "6 Stock 3 1\n7 Stock 4 1");
    EXPECT_THAT(Pack(), ElementsAre("a/tables/RewardMaster.txt:3: the reward names StockMaster 2, which does not exist",
                                    StartsWith("a/tables/RewardMaster.txt:4: the reward is the movie of"),
                                    StartsWith("a/tables/RewardMaster.txt:6: the reward is an episode"),
                                    StartsWith("a/tables/RewardMaster.txt:8: the reward is StockMaster 4, which")));
}

TEST_F(PackerTest, EveryConditionMustNameAnExistingRow)
{
    WriteTextFile("a/tables/UnitMaster.txt", "Id=2");
    WriteTextFile("a/tables/EpisodeMaster.txt", "Category=Map Id=2");
    WriteTextFile("a/tables/checks.txt", "conditions ConditionMaster Value");
    WriteTextFile("a/tables/ConditionMaster.txt", "columns Id Category Value\n"
                                                  "1 UserLevel [9]\n2 UnitLevel [2 9]\n3 UnitLevel [9 2]\n"
                                                  "4 UnitLevel [2]\n5 Story [5 2]\n6 Story [2 2]\n7 Unreleased\n"
                                                  "8 UserLevel\n9 EventPoint [0 500]\n10 UnitLevel [0 2]");
    EXPECT_THAT(
        Pack(),
        ElementsAre("a/tables/ConditionMaster.txt:4: Value names UnitMaster 9, which does not exist",
                    "a/tables/ConditionMaster.txt:5: Value has 1 number(s), but UnitLevel needs 2",
                    "a/tables/ConditionMaster.txt:7: Value names EpisodeMaster (Event, 2), which does not exist",
                    "a/tables/ConditionMaster.txt:9: Value has 0 number(s), but UserLevel needs 1"));
}

TEST_F(PackerTest, ATableWithoutItsRequiredRowsIsRefused)
{
    const char* anyRow = "a/tables/checks.txt:1: ThingMaster needs at least one row";
    const char* liquidRow = "a/tables/checks.txt:2: ThingMaster needs at least one row with Type=Liquid SpareId=0";
    WriteTextFile("a/tables/checks.txt", "needed ThingMaster\nneeded ThingMaster Type=Liquid SpareId=0");
    EXPECT_THAT(Pack(), ElementsAre(anyRow, liquidRow));
    WriteTextFile("a/tables/ThingMaster.txt", "Id=1 SpareId=0\nId=2 SpareId=1 Type=Liquid");
    EXPECT_THAT(Pack(), ElementsAre(liquidRow));
    WriteTextFile("a/tables/ThingMaster.txt", "Id=1 Type=Liquid");
    EXPECT_THAT(Pack(), IsEmpty());
}

TEST_F(PackerTest, AnEpisodeWithoutAMatchingTableRowIsReported)
{
    WriteTextFile("a/tables/EpisodeMaster.txt", "Category=Card Id=1\nCategory=Map Id=2\nCategory=Card Id=3");
    WriteTextFile("a/tables/ThingMaster.txt", "Id=1\nId=2");
    WriteTextFile("a/tables/checks.txt", "told ThingMaster Card");
    EXPECT_THAT(Pack(),
                ElementsAre("a/tables/ThingMaster.txt:2: EpisodeMaster has no episode Card 2 for this row",
                            "a/tables/EpisodeMaster.txt:3: ThingMaster has no row 3 that leads to this episode"));
}

// If a server file refers to a missing row, the home screen may fail to open for all players. So the packer refuses
// such files.
TEST_F(PackerTest, ServerFilesThatNameMissingRowsAreRefused)
{
    WriteTextFile("a/tables/ThingMaster.txt", "Id=1\nId=2");
    WriteTextFile("a/tables/StockMaster.txt", "Id=1");
    WriteTextFile("a/tables/checks.txt", "optional StockMaster ViewCategory");
    WriteTextFile("a/server/Home.json", R"({
        "First": [1, 2,
                  3],
        "Banners": [
            {"Id": 9, "Kind": "Thing", "Target": 9}, {"Id": 1, "Kind": "Other", "Target": 8},
            {"Link": "scene:Thing,7"}, {"Link": "scene:Other,7"}, {"Link": "scene:Thing", "Picture": "a(1.jpg"}
        ],
        "Gifts": {"Rewards": [{"Category": "Stock", "Id": 1, "Num": 5}, {"Category": "Stock", "Id": 4, "Num": 5}]}
    })");
    const std::pair<const char*, const char*> cases[] = {
        {"refers Home.json First ThingMaster", "Home.json:3: First names ThingMaster 3, which does not exist"},
        {"refers Home.json Banners.Target ThingMaster Kind=Thing", "Home.json:5: Target names ThingMaster 9"},
        {"links Home.json Banners.Link scene:Thing ThingMaster", "Home.json:6: Link names ThingMaster 7"},
        {"rewards Home.json Gifts.Rewards", "Home.json:8: the reward names StockMaster 4"},
        {"given Home.json First 4", "Home.json:3: First has 3 value(s), but needs at least 4"},
        {"file Home.json Banners.Target ondemand/{0:D3}.txt Kind=Other",
         "Home.json:5: the file ondemand/008.txt is missing"},
        {"file Home.json Banners.Picture {0}", "Home.json:6: the file a(1.jpg is missing"},
        {"refers Home.json Banners.Id ThingMaster Kind", "Home.json:5: Id names ThingMaster 9"},
        {"refers Home.json Banners.Kind ThingMaster", "Home.json:1: Banners.Kind: Expected a whole number"},
        {"refers Home.json First NoMaster", "checks.txt:1: there is no table NoMaster"},
        {"refers Gone.json First ThingMaster", "checks.txt:1: there is no file a/server/Gone.json"},
        {"refer Home.json First ThingMaster", "checks.txt:1: there is no such check"},
    };
    for (const auto& [check, message] : cases) {
        SCOPED_TRACE(check);
        WriteTextFile("a/server/checks.txt", check);
        EXPECT_THAT(Pack(), ElementsAre(StartsWith(fmt::format("a/server/{}", message))));
    }

    WriteTextFile("a/server/Home.json", "{\n\"First\": 1\n\"Second\": 2}");
    WriteTextFile("a/server/checks.txt", "refers Home.json First ThingMaster\nrefers Home.json Second ThingMaster");
    EXPECT_THAT(Pack(), ElementsAre(StartsWith("a/server/Home.json:3: The text is not valid JSON")));

    WriteTextFile("a/server/Home.json", "[{\"To\": 9},\n {\"To\": 9}]");
    WriteTextFile("a/server/checks.txt", "refers Home.json To ThingMaster");
    EXPECT_THAT(Pack(), ElementsAre(StartsWith("a/server/Home.json:1:"), StartsWith("a/server/Home.json:2:")));
}

TEST_F(PackerTest, MissingPicturesAreReportedOnlyWhenMediaArePacked)
{
    WriteTextFile("a/tables/ThingMaster.txt", "Id=1");
    WriteTextFile("a/tables/checks.txt", "media ThingMaster ondemand/{Id}.jpg");
    EXPECT_THAT(Pack(false), IsEmpty());
    EXPECT_THAT(Pack(true), ElementsAre("a/tables/ThingMaster.txt:1: the file ondemand/1.jpg is missing"));

    WriteTextFile("a/files/ondemand/1.jpg", "stand-in");
    WriteTextFile("b/download/ondemand/1.jpg", "drawn");
    ASSERT_THAT(Pack(true), IsEmpty());
    EXPECT_EQ(revision->Read("ondemand/1.jpg"), ToBytes("drawn"));

    WriteTextFile("b/download/ondemand/1.jpg", "redrawn");
    ASSERT_THAT(Pack(true), IsEmpty());
    EXPECT_EQ(revision->Read("ondemand/1.jpg"), ToBytes("redrawn"));
}

TEST_F(PackerTest, EachFolderBecomesADownloadableBundle)
{
    WriteTextFile("a/bundles/shared/glow.png", "light");
    WriteTextFile("a/bundles/ondemand/lamp/club/lamp.xml", "<Node/>");
    WriteTextFile("a/bundles/ondemand/lamp/dependencies.txt", "shared");
    ASSERT_THAT(Pack(), IsEmpty());

    const auto list = Deserialize<AssetBundleList>(revision->Read("AssetBundles/Android/files.msgpack").value());
    EXPECT_THAT(list.Keys(), ElementsAre("ondemand/lamp", "shared"));
    EXPECT_THAT(list.at("ondemand/lamp").Assets, ElementsAre("club/lamp.xml"));
    EXPECT_THAT(list.at("ondemand/lamp").Dependencies, ElementsAre("shared"));
    const auto archive = ArchiveFile::Open(revision->Read("AssetBundles/Android/shared").value());
    EXPECT_EQ(AsText(archive.value().Find("Assets/AssetBundles/glow.png", "texture").value()), "light");

    WriteTextFile("a/bundles/ondemand/lamp/dependencies.txt", "shared\nlost");
    WriteTextFile("a/bundles/shared/afterglow.png", "");
    EXPECT_THAT(Pack(true), ElementsAre("a/bundles/ondemand/lamp/dependencies.txt:2: there is no bundle lost",
                                        "a/bundles/shared/glow.png:1: the game cannot load this file, because "
                                        "it finds afterglow.png first when it looks for glow. Rename one of them"));
}

TEST(PackedContent, EveryTableLoads)
{
    PublishedRevision::Current(PublishedRevision::TestFolder()).value().UseTables();
    for (MasterTable* table : MasterTable::All())
        EXPECT_NO_THROW(table->Rows()) << table->Name();
}

} // namespace
