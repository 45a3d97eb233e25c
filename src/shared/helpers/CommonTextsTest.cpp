#include "shared/helpers/CommonTexts.h"

#include "core/testing/LogCapture.h"
#include "master/system/CommonTextMasters.h"
#include "master/testing/FillTable.h"
#include "shared/helpers/EnumHelper.h"
#include "shared/services/ApiStatusCode.h"

using namespace Orvel::Helpers;

namespace {

enum class Slope { Down = -1, Up = 1, Flat = 0 };

const EnumTable& DescribeEnum(Slope)
{
    static const EnumTable table{{Slope::Down, "Down"}, {Slope::Up, "Up"}, {Slope::Flat, "Flat"}};
    return table;
}

TEST(CommonTexts, EveryTextTypeHasAWellFormedText)
{
    for (const EnumTable::Entry& entry : ::DescribeEnum(CommonTextType{}).Entries()) {
        ASSERT_TRUE(entry.Text) << entry.Name;
        EXPECT_TRUE(IsFormat(entry.Text, 5)) << entry.Name;
    }
}

TEST(CommonTexts, AnOverridingTextIsUsedImmediately)
{
    EXPECT_EQ(Format(CommonTextType::SlotMultiplier, 3), "×3");
    FillTable<OverrideCommonTextMaster>({{.Id = 2, .Text = "{0} times"}});
    EXPECT_EQ(GetText(CommonTextType::SlotMultiplier), "{0} times");
    EXPECT_EQ(Format(CommonTextType::SlotMultiplier, 3), "3 times");
}

TEST(CommonTexts, AnInvalidOverrideShowsTheBuiltInText)
{
    LogCapture log;
    for (const char* broken : {"{1} times", "{0 times"}) {
        FillTable<OverrideCommonTextMaster>({{.Id = 2, .Text = broken}});
        EXPECT_EQ(Format(CommonTextType::SlotMultiplier, 3), "×3");
    }
    EXPECT_EQ(log.Lines().size(), 2u);
    EXPECT_THROW(Format(CommonTextType::SlotMultiplier), std::invalid_argument);
}

TEST(CommonTexts, DatesAreFormattedWithThePatternsInTheText)
{
    EXPECT_EQ(Format(CommonTextType::DailyRankingDate, 2, Date(2024, 3, 9, 6), Date(2024, 3, 9, 23, 59)),
              "第2天 03/09 06:00〜23:59");
}

TEST(CommonValues, AValueMissingFromTheTableIsAnError)
{
    FillTable<CommonValueMaster>({{.Id = CommonValueType::GameLogicHours, .Value = 6}});
    EXPECT_EQ(CommonValueTypeExtensions::GetValue(CommonValueType::GameLogicHours), 6);
    EXPECT_THAT([] { CommonValueTypeExtensions::GetValue(CommonValueType::HonorMaxCount); },
                testing::ThrowsMessage<std::exception>("Type: CommonValueMaster Key: HonorMaxCount"));
}

TEST(EnumHelper, MembersWithoutATextAreShownByName)
{
    using Shared::Services::ApiStatusCode;
    EXPECT_EQ(EnumHelper::GetName(ApiStatusCode::LoginTokenNotFound), "登入失敗。");
    EXPECT_EQ(EnumHelper::GetName(Slope::Up), "Up");
    EXPECT_EQ(EnumHelper::GetName(Slope{7}), "7");
}

TEST(EnumHelper, ListsNegativeMembersLast)
{
    EXPECT_THAT(EnumHelper::GetValues<Slope>(), testing::ElementsAre(Slope::Flat, Slope::Up, Slope::Down));
}

} // namespace
