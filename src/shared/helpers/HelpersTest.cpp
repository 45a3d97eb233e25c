#include "shared/helpers/Collections.h"
#include "shared/helpers/Reflection.h"
#include "shared/helpers/StringExtensions.h"

namespace Orvel::Extensions {
namespace {

using testing::ElementsAre;
using Item = std::pair<char, int>;

TEST(Collections, MaxByReturnsTheFirstOfEqualItems)
{
    const std::vector<Item> items{{'a', 3}, {'b', 5}, {'c', 5}, {'d', 3}};
    EXPECT_EQ(MaxBy(items, &Item::second).first, 'b');
    EXPECT_EQ(MinBy(items, &Item::second).first, 'a');
    EXPECT_EQ(MinBy(std::vector<const Item*>(), &Item::second), nullptr);
    EXPECT_THAT(DistinctBy(items, &Item::second), ElementsAre(Item('a', 3), Item('b', 5)));
    EXPECT_EQ(FirstIndexOf(items, [](Item item) { return item.second == 5; }), 1);
    EXPECT_EQ(FirstIndexOf(items, [](Item item) { return item.second == 4; }), -1);
    EXPECT_EQ(Dump(items, "items", &Item::second), "items[3, 5, 5, 3]");
    EXPECT_EQ(Join(std::vector<std::string>{"", "a"}, "/"), "/a");
}

TEST(Collections, ZipExecuteStopsWithTheShorterList)
{
    std::vector sums{1, 2, 3};
    ZipExecute(sums, std::vector{10, 20}, [](int& sum, int more) { sum += more; });
    ZipExecute(std::vector{100}, sums, [](int more, int& sum) { sum += more; });
    EXPECT_THAT(sums, ElementsAre(111, 22, 3));
}

TEST(Collections, DequeueTakesTheFirstItemAndPopTheLast)
{
    std::vector list{1, 2, 3};
    EXPECT_EQ(Dequeue(list), 1);
    EXPECT_EQ(Pop(list), 3);

    const Random before = Random::Shared();
    EXPECT_EQ(RandomOrDefault(list), 2);
    list.clear();
    EXPECT_EQ(RandomOrDefault(list), 0);
    EXPECT_EQ(Random::Shared(), before);
    EXPECT_THROW(Pop(list), std::out_of_range);
}

TEST(Collections, LookupsTolerateMissingKeysAndMissingMaps)
{
    const std::map<int, int> map{{1, 10}};
    EXPECT_EQ(GetOrDefault(map, 1), 10);
    EXPECT_EQ(GetOrDefault(map, 2, 7), 7);
    EXPECT_EQ(GetNullable(map, 2), std::nullopt);
    EXPECT_EQ(GetOrDefault(std::optional<std::map<int, int>>(), 1), 0);
}

TEST(StringExtensions, RemovesTagsConvertsNameStylesAndFormatsNumbers)
{
    EXPECT_EQ(RemoveRichTextTag("<b>1 <> 2</b> <3"), "1 <> 2 <3");
    EXPECT_EQ(UnableRichText("a</NoParse><b>"), "<noparse>a<\u200B/NoParse><b></noparse>");
    EXPECT_EQ(CamelToSnake("MaxHP2"), "max_h_p2");
    EXPECT_EQ(SnakeToCamel("ab_cd_"), "AbCd_");
    EXPECT_EQ(ToStringWithComma(1234.5), "1,235");
    EXPECT_THAT(SplitByNewline("a\r\n\nb\n"), ElementsAre("a", "", "b", ""));

    std::vector<std::string> ordinals;
    for (const int number : {1, 2, 3, 4, 11, 12, 13, 21, 111, -1})
        ordinals.push_back(AddOrdinal(number));
    EXPECT_EQ(Join(ordinals, " "), "1st 2nd 3rd 4th 11th 12th 13th 21st 111th -1th");
}

TEST(Reflection, PlaceholdersCanShowOnlyValuesThatTheProgramExposes)
{
    Reflection::Expose("Player.Name", [] { return "{Player.Name}!"; });
    EXPECT_EQ(Reflection::ReplaceValues("} {Player.Name} {Config.AssetCryptoKey} {"),
              "} {Player.Name}! {Config.AssetCryptoKey} {");
}

} // namespace
} // namespace Orvel::Extensions
