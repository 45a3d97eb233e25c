#include "debug/console/DeveloperConsole.h"

#include "engine/layout/Layouts.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/DebugServer.h"
#include "shared/helpers/DateTimeHelper.h"

namespace {

class DeveloperConsoleTest : public PopupTest {
protected:
    DeveloperConsoleTest()
    {
        Instantiate(Layouts::Load("DeveloperConsole"));
        Step();
    }

    static void Enter(std::string line)
    {
        if (!Named("command"))
            PressKey(Key::F1);
        Step();
        TypeText(std::move(line));
        PressKey(Key::Enter);
        StepSeconds(0.5f);
    }
};

TEST_F(DeveloperConsoleTest, ClosesForCommandsThatShowAPopupOrNotification)
{
    Enter("popup:SimplePopup,水退了");
    EXPECT_FALSE(Named("command"));
    Press("關閉");

    Enter("push 公告 貓 沒有出席");
    EXPECT_TRUE(Labelled("貓 沒有出席"));
}

TEST_F(DeveloperConsoleTest, StaysOpenToShowAnswersAndErrors)
{
    DebugServer::Tell = [](const std::string& command) { return "heard " + command; };
    Enter("server stamina 1 0");
    EXPECT_TRUE(Labelled("heard stamina 1 0"));

    const Date before = DateTimeHelper::Now();
    Enter("clock 90");
    EXPECT_NEAR((DateTimeHelper::Now() - before).TotalMinutes(), 90, 0.1);

    Enter("scene:Attic");
    EXPECT_TRUE(Shows("no such screen"));
    PressKey(Key::F1);
    EXPECT_FALSE(Named("command"));
}

TEST_F(DeveloperConsoleTest, HelpListsTheCommands)
{
    Enter("help");
    EXPECT_TRUE(Shows("reload"));
    EXPECT_FALSE(Shows("There is no command"));
}

TEST_F(DeveloperConsoleTest, AMisspeltCommandIsNamed)
{
    Enter("sevrer help");
    EXPECT_TRUE(Shows("There is no command \"sevrer\""));
}

} // namespace
