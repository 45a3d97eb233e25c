#include "app/account/TitleMenuPopup.h"

#include "app/account/testing/AccountTest.h"
#include "app/login/LoginSaveData.h"
#include "assets/downloads/DownloadOptions.h"
#include "master/system/HelpMaster.h"

namespace {

using testing::ElementsAre;
using testing::EndsWith;
using TitleMenuPopupTest = AccountTest;

TEST_F(TitleMenuPopupTest, TheMenuWorksBeforeTheFirstLogin)
{
    const Task<> shown = Await(Orvel::Popup::PopupCreator::CreateAsync<TitleMenuPopup>())->ShowAsync();
    Press("資料復原申請");
    EXPECT_THAT(_openedAddresses, ElementsAre(EndsWith("/webview/cs_requests.aspx")));
    Acknowledge("還沒有聯絡到任何人。");
    EXPECT_FALSE(Shows("問卷調查"));

    Press("權利標記");
    PressAfter("FreeType", "關閉");
    EXPECT_TRUE(shown.IsRunning());
    Press("關閉");
    Await(shown);
}

TEST_F(TitleMenuPopupTest, TheHelpPageDownloadsItsMissingTable)
{
    OpenPopup("TitleMenuPopup");
    ASSERT_TRUE(HelpMaster::GetList().empty());
    TakeErrors();

    Press("HELP");
    StepUntil([] { return !HelpMaster::GetList().empty(); });
    WaitFor(HelpMaster::GetList().front()->Title);
    EXPECT_FALSE(Shows("權利標記"));

    Press("資料復原申請");
    WaitFor("聯絡");
}

TEST_F(TitleMenuPopupTest, APageThatCannotBeDownloadedShowsAMessage)
{
    // The game downloads the list of files twice: after the menu's first call to the server, and when the help is
    // opened. Each time, it makes FewAttempts attempts. Each command lets one attempt fail.
    for (int attempt = 0; attempt < 2 * FewAttempts; ++attempt)
        _server.Command("file ResourceList missing");
    OpenPopup("TitleMenuPopup");
    Press("HELP");
    WaitFor("下載還沒有完成");
    TakeErrors();

    Press("權利標記");
    PressAfter("FreeType", "關閉");
}

TEST_F(TitleMenuPopupTest, TheSurveyAddressContainsThePlayersId)
{
    _server.Command("redirect review-survey https://example.org/{1}{{?id={0}");
    EXPECT_EQ(Await(TitleMenuPopup::GetSurveyUrlAsync()), "https://example.org/{1}{{?id=");

    LogInAsNew("江茉");
    OpenPopup("TitleMenuPopup");
    Press("問卷調查");
    EXPECT_THAT(_openedAddresses, ElementsAre("https://example.org/{1}{{?id=" + LoginSaveData::Instance().PlayerId()));
}

} // namespace
