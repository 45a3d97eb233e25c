#include "framework/appbase/WebViewPopup.h"

#include "engine/services/standins/WebViewStandIn.h"
#include "engine/widgets/Button.h"
#include "framework/popup/testing/PopupTest.h"

namespace {

class WebViewPopupTest : public PopupTest {
protected:
    void Open(std::string address, bool withCloseButton)
    {
        popup = Await(FullScreenPopupCreator::CreateAsync<WebViewPopup>());
        view = popup->GetNode()->Find<WebViewStandIn>();
        popup->OnShowFinished().Subscribe(popup.Get(), [this](auto) { ++timesRevealed; });
        answer = popup->CloseTask();
        Await(popup->ShowAsync(std::move(address), withCloseButton));
    }

    Ref<WebViewPopup> popup;
    Ref<WebViewStandIn> view;
    Task<WebViewMessage> answer;
    int timesRevealed = 0;
};

TEST_F(WebViewPopupTest, ThePopupReturnsTheFirstMessageOfThePage)
{
    Open("https://localhost/sign-in", false);
    StepUntil([&] { return timesRevealed == 1; });
    EXPECT_FALSE(Named("loading"));

    view->OpenFromPage("r2vx://first?key=1");
    view->OpenFromPage("r2vx://second");
    EXPECT_EQ(answer.Result().Path, "first");
    StepSeconds(1);
    Await(popup->HideAsync());
    EXPECT_FALSE(popup || InputBlockController::IsBlocking());
}

TEST_F(WebViewPopupTest, APageThatLoadsAfterClosingStaysHidden)
{
    Open("https://localhost/terms", true);
    Named("close")->Get<Button>()->Click();
    StepUntil([&] {
        EXPECT_TRUE(!view || !std::ranges::count(view->Requests(), "Show"));
        return !popup;
    });
    EXPECT_EQ(Await(answer).RawAddress, "");
}

TEST_F(WebViewPopupTest, TheBackKeyWorksEvenIfThePageFails)
{
    for (const auto& [address, seconds] :
         {std::pair{"https://localhost/", 0.0f}, {"https://localhost/", 2.0f}, {"nowhere", 2.0f}}) {
        for (const bool withCloseButton : {false, true}) {
            Open(address, withCloseButton);
            StepSeconds(seconds);
            EXPECT_TRUE(seconds == 0 || !Named("loading"));
            PressBackKey();
            EXPECT_TRUE(answer.IsDone()) << address << seconds;
            Settle();
            EXPECT_EQ(!popup, withCloseButton);
            if (popup)
                Await(popup->HideAsync());
        }
    }
}

} // namespace
