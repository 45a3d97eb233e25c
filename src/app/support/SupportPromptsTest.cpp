#include "app/account/testing/AccountTest.h"
#include "app/support/ReviewPopup.h"
#include "net/ApiClient.h"
#include "shared/services/LoginRecords.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class SupportPromptsTest : public AccountTest {
protected:
    static Shared::Services::InitializeResponse& Servers()
    {
        return const_cast<Shared::Services::InitializeResponse&>(*ApiClient::InitializeResponse());
    }
};

TEST_F(SupportPromptsTest, TheContactFormOpensOnlyWithConsent)
{
    for (const char* name : {"ContactPopup", "RecoveryRequestPopup"}) {
        OpenPopup(name);
        EXPECT_FALSE(CanPress("查詢"));
        Press("consent");
        Press("consent");
        EXPECT_FALSE(CanPress("查詢"));
        Press("consent");
        Press("查詢");
        Acknowledge("還沒有聯絡到任何人。");
        EXPECT_FALSE(Named("consent"));
        EXPECT_THAT(std::exchange(_openedAddresses, {}),
                    ElementsAre("https://support.yeli.example/webview/cs_requests.aspx"));
    }
}

TEST_F(SupportPromptsTest, TheSupportPageOpensTheContactPrompt)
{
    LogInAsNew("江茉");
    OpenPopup("SupportPopup");
    Press("意見・要求");
    Press("consent");
}

TEST_F(SupportPromptsTest, ThePolicyOpensOverTheContactPrompt)
{
    LogInAsNew("江茉");
    OpenPopup("ContactPopup");
    TapAt(CenterOf(Named("policy")) + Vector2{80, 0});
    Press("關閉");
    Press("consent");
}

TEST_F(SupportPromptsTest, ThePlayerIsAskedForAReviewOnlyOnce)
{
    EXPECT_TRUE(Servers().IsAppleReview)
        << "our own server must report a review by the store, because it has no store page and no survey";
    Await(ReviewPopup::OpenAsync());
    EXPECT_FALSE(ReviewPopupSaveData::Load().HasShowedBefore);

    Servers().IsAppleReview = false;
    Servers().AppStoreUrl = "https://example.org/store";
    const Task<> asking = ReviewPopup::OpenAsync();
    EXPECT_TRUE(ReviewPopupSaveData::Load().HasShowedBefore);
    Press("是");
    Press("評價");
    Await(asking);
    EXPECT_THAT(_openedAddresses, ElementsAre("https://example.org/store"));
    EXPECT_FALSE(ReviewPopup::OpenAsync().IsRunning());
}

TEST_F(SupportPromptsTest, NoReviewIsAskedForWhereThereIsNoStore)
{
    Servers().IsAppleReview = false;
    const Task<> asking = ReviewPopup::OpenAsync();
    Press("是");
    Await(asking);
    EXPECT_THAT(_openedAddresses, IsEmpty());
}

TEST_F(SupportPromptsTest, AnUnhappyPlayerIsOfferedTheSurvey)
{
    Servers().IsAppleReview = false;
    const Task<> withoutSurvey = ReviewPopup::OpenAsync();
    Press("否");
    Await(withoutSurvey);
    EXPECT_THAT(_openedAddresses, IsEmpty());

    ReviewPopupSaveData::Delete();
    _server.Command("redirect review-survey https://example.org/survey");
    const Task<> withSurvey = ReviewPopup::OpenAsync();
    Press("否");
    PressAfter("問卷調查", "是");
    Await(withSurvey);
    EXPECT_THAT(_openedAddresses, ElementsAre("https://example.org/survey"));
}

} // namespace
