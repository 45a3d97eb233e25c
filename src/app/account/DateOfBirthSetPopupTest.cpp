#include "app/account/DateOfBirthSetPopup.h"

#include "app/account/testing/AccountTest.h"
#include "features/shop/IAPManager.h"
#include "master/system/CommonTextMasters.h"
#include "master/testing/FillTable.h"
#include "ui/input/InputField.h"

namespace {

class DateOfBirthSetPopupTest : public AccountTest {
protected:
    DateOfBirthSetPopupTest()
    {
        LogInAsNew("江茉");
        Open();
    }

    void Open() { Await(Await(Orvel::Popup::PopupCreator::CreateAsync<DateOfBirthSetPopup>())->ShowAsync(_manager)); }

    // Types a date and returns the texts of the three fields. A field becomes empty when its number is out of range.
    static std::string Enter(const std::string& year, const std::string& month, const std::string& day)
    {
        const auto text = [](const char* name) { return Named(name)->Get<InputField>()->Text(); };
        FillIn("year", year);
        FillIn("month", month);
        FillIn("day", day);
        return text("year") + "/" + text("month") + "/" + text("day");
    }

    static void Send(std::string_view shownDate)
    {
        Press("決定");
        PressAfter(shownDate, "決定");
    }

    std::shared_ptr<IAPManager> _manager = std::make_shared<IAPManager>();
};

TEST_F(DateOfBirthSetPopupTest, AnImpossibleDateCannotBeEntered)
{
    EXPECT_FALSE(CanPress("決定"));
    const std::array<std::string, 4> cases[] = {{"1903", "1", "31", "1903/1/31"},   {"1902", "12", "1", "/12/1"},
                                                {"2025", "12", "31", "2025/12/31"}, {"2026", "13", "32", "//"},
                                                {"2000", "0", "0", "2000//"},       {"2000", "2", "29", "2000/2/29"},
                                                {"2001", "2", "29", "2001/2/"},     {"2001", "4", "31", "2001/4/"}};
    for (const auto& [year, month, day, kept] : cases) {
        EXPECT_EQ(Enter(year, month, day), kept);
        EXPECT_EQ(CanPress("決定"), kept == year + "/" + month + "/" + day) << kept;
    }
}

TEST_F(DateOfBirthSetPopupTest, StaysOpenWhenTheServerRefusesTheDate)
{
    Enter("2025", "12", "31");
    _server.Command("fail SendDateOfBirthAsync 203");
    Send("2025年12月31日");
    WaitFor("包含不能使用的文字。");
    EXPECT_FALSE(Shows("錯誤"));
    Press("OK");
    Send("2025年12月31日");
    PressAfter("無效的出生日期", "關閉");
    EXPECT_FALSE(_manager->ChargeData());

    // The player turns 16 tomorrow. If the date were stored one day too early, the player would already be 16 today.
    const Date birthday = StartDate().AddDays(1).AddYears(-16);
    Enter(birthday.ToString("yyyy"), birthday.ToString("M"), birthday.ToString("d"));
    Send(birthday.ToString("yyyy年MM月dd日"));
    StepUntil([] { return !Shows("出生日期登錄"); });
    EXPECT_EQ(_manager->ChargeData().value().Age, 15);

    Open();
    Enter("2000", "1", "2");
    Send("2000年01月02日");
    PressAfter("出生日期已登錄", "關閉");
    EXPECT_TRUE(Shows("出生日期登錄"));
    Press("取消");
    StepUntil([] { return !Shows("出生日期登錄"); });
}

TEST_F(DateOfBirthSetPopupTest, AMasterTableCanReplaceTheTextOfTheConfirmButton)
{
    Enter("2000", "1", "2");
    FillTable<OverrideCommonTextMaster>({{.Id = std::to_underlying(CommonTextType::Decide), .Text = "登錄"}});
    Press("決定");
    PressAfter("2000年01月02日", "登錄");
    StepUntil([this] { return _manager->ChargeData().has_value(); });
}

} // namespace
