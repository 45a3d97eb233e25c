#include "core/Json.h"

#include "core/JsonValue.h"
#include "core/RecordTable.h"

namespace Engine {
namespace {

using testing::ElementsAre;

enum class Side { Left, Right };

struct Margin {
    int Top = 1;
    int Bottom = 2;

    static const RecordTable<Margin>& Describe()
    {
        static const RecordTable<Margin> table{"Margin", {"Top", &Margin::Top}, {"Bottom", &Margin::Bottom}};
        return table;
    }
};

struct Options {
    float Volume = 0.1f;
    std::string Name;
    Side Hand = Side::Right;
    Margin Inset;
    OrderedMap<int, bool> Seen;
    std::vector<int> SeenIds;

    void OnBeforeSerialize() { SeenIds = Seen.Keys(); }
    void OnAfterDeserialize()
    {
        for (const int id : SeenIds)
            Seen[id] = true;
    }

    static const RecordTable<Options>& Describe()
    {
        static const RecordTable<Options> table{
            "Options",
            {"Volume", &Options::Volume},
            {"Name", &Options::Name},
            {"Hand", &Options::Hand},
            {"Inset", &Options::Inset},
            {"SeenIds", &Options::SeenIds},
        };
        return table;
    }
};

TEST(Json, WritesMembersInTheirDeclaredOrder)
{
    const Options options{.Name = "夜\"\\\n\t", .Seen = {{5, true}, {2, true}}};
    const std::string text = ToJson(options);
    EXPECT_EQ(text, R"({"Volume":0.1,"Name":"夜\"\\\n\u0009","Hand":1,"Inset":{"Top":1,"Bottom":2},"SeenIds":[5,2]})");
    EXPECT_EQ(FromJson<Options>(text).Name, options.Name);
    EXPECT_EQ(FromJson<Options>(text).Seen, options.Seen);
}

TEST(Json, RefusesToWriteAMap)
{
    struct Tally {
        OrderedMap<int, int> Counts;

        static const RecordTable<Tally>& Describe()
        {
            static const RecordTable<Tally> table{"Tally", {"Counts", &Tally::Counts}};
            return table;
        }
    };
    EXPECT_THROW(ToJson(Tally()), SerializationError);
}

TEST(Json, EveryWrittenValueCanBeReadBack)
{
    const auto read = FromJson<Options>(ToJson(Options{.Volume = NAN, .Name = "cut \xE5"}));
    EXPECT_EQ(read.Volume, 0);
    EXPECT_EQ(read.Name, "cut \uFFFD");

    const std::tuple extremes(UINT64_MAX, INT64_MIN, 1e30f, Date::Max(), Bytes{1}, std::optional<int>());
    EXPECT_EQ(FromJson<std::remove_const_t<decltype(extremes)>>(ToJson(extremes)), extremes);
}

TEST(Json, ReadingChangesOnlyMembersThatTheTextContains)
{
    Options options{.Name = "kept", .Inset = {7, 8}, .SeenIds = {1}};
    FromJsonOverwrite(R"({"Unknown": [{}], "Inset": {"Top": 9.0}, "Volume": 1, "SeenIds": [4]})", options);
    EXPECT_EQ(options.Name, "kept");
    EXPECT_EQ(options.Volume, 1);
    EXPECT_EQ(options.Inset.Top, 9);
    EXPECT_EQ(options.Inset.Bottom, 8);
    EXPECT_THAT(options.SeenIds, ElementsAre(4));
}

TEST(Json, RefusesMalformedTextAndWrongTypes)
{
    const std::string deep = R"({"Unknown":)" + std::string(100'000, '[');
    for (const char* text :
         {"", "{", "[]", "{} x", R"({"Name":1})", R"({"Hand":1.5})", R"({"Hand":4e9})", deep.c_str()})
        EXPECT_THROW(FromJson<Options>(text), SerializationError) << std::string_view(text).substr(0, 20);
}

TEST(JsonValue, ObjectsKeepTheOrderOfTheDocument)
{
    const JsonValue json = JsonValue::Parse(R"({"z": [1, {"deep": "\u591c"}], "a": null})");
    EXPECT_THAT(json.Members(), ElementsAre(testing::Field(&JsonValue::Member::Name, "z"),
                                            testing::Field(&JsonValue::Member::Name, "a")));
    EXPECT_EQ(json.Find("z")->Elements()[1].Find("deep")->AsText(), "夜");
}

} // namespace
} // namespace Engine
