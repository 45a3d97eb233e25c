#include "app/account/IssueTransferElement.h"
#include "app/account/TransferTabs.h"
#include "app/account/signin/AppleLoginManager.h"
#include "app/account/signin/PendingSignIn.h"
#include "app/account/signin/TwitterLoginManager.h"
#include "app/account/testing/AccountTest.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/WebUtility.h"
#include "core/Serializer.h"
#include "engine/app/Application.h"
#include "engine/net/RpcError.h"
#include "engine/scene/Scenes.h"
#include "engine/services/standins/SilentStandIns.h"
#include "engine/services/standins/WebViewStandIn.h"
#include "framework/popup/PopupRoot.h"

namespace {

using Shared::Objects::SNSDeepLinkData;
using Shared::Services::TransferType;
using testing::IsEmpty;

class SignInTest : public AccountTest {
protected:
    SignInTest() { LogInAsNew("江茉"); }

    static void OpenSignInTab()
    {
        TransferTabs::OffersSignIn = true;
        OpenPopup("IssueTransferPopup");
        Press("平台引繼");
    }

    static void Forge(const SNSDeepLinkData& result)
    {
        Application::ReportLink("r2vx://sign-in?sns=" + WebUtility::ToBase64UrlString(Serialize(result)));
        StepSeconds(0.5f);
    }

    static bool ResumesNothing()
    {
        const Task<> resumed = ResumePendingSignInAsync(Node::New());
        return !resumed.IsRunning();
    }

    const Ref<TwitterLoginManager> _twitter = Make<TwitterLoginManager>();
};

TEST_F(SignInTest, SigningInIgnoresResultsMeantForOtherServicesOrActions)
{
    Forge({.Target = TransferType::Twitter});
    const Task<> linking = _twitter->DoRegisterAsync();
    OpenBrowser();
    Forge({.Target = TransferType::Apple});
    Forge({.Target = TransferType::Apple, .StatusCode = 402});
    Forge({.Target = TransferType::Twitter, .SNSTransferData = {"key", ""}});
    EXPECT_TRUE(linking.IsRunning());

    // The game is waiting for the result of a linking. It accepts any failure of the right service, because a failure
    // does not say whether it belongs to a linking or to a transfer.
    Forge({.Target = TransferType::Twitter, .SNSTransferData = {"key", ""}, .StatusCode = 405});
    EXPECT_THAT([&] { Await(linking); },
                testing::Throws<RpcError>(testing::Property(&RpcError::Status, RpcStatus{405})));
    EXPECT_FALSE(Shows("帳號進行連動"));
    EXPECT_EQ(_twitter->CurrentActionType(), SNSLoginManagerBase::ActionType::None);
}

TEST_F(SignInTest, ACancelledSignInIgnoresALateResult)
{
    Task<> linking = _twitter->DoRegisterAsync();
    PressAfter("帳號進行認證嗎", "取消");
    EXPECT_TRUE(linking.IsCancelled());
    EXPECT_THAT(_openedAddresses, IsEmpty());

    linking = _twitter->DoRegisterAsync();
    OpenBrowser();
    PressAfter("帳號進行連動", "取消");
    EXPECT_TRUE(linking.IsCancelled());
    Application::ReportLink(ChooseOnPage("A"));
    Step();
    EXPECT_TRUE(ResumesNothing());
}

TEST_F(SignInTest, ASignInResultIsUsedOnlyOnceAndOnlyIfItWasRequested)
{
    Forge({.Target = TransferType::Twitter, .SNSTransferData = {"key", ""}});
    EXPECT_TRUE(ResumesNothing());

    _twitter->DoTransferAsync().Forget();
    OpenBrowser();
    PopupRoot::DestroyAllPopups();
    const std::string link = ChooseOnPage("B");
    Application::ReportLink(link);
    Step();
    const Task<> resumed = ResumePendingSignInAsync(Node::New());
    PressAfter("重新開啟處理", "OK");
    PressAfter("使用Twitter帳號進行連動的", "OK");
    Await(resumed);

    Application::ReportLink(link);
    Step();
    EXPECT_TRUE(ResumesNothing());
}

TEST_F(SignInTest, AnExistingAccountLinkIsReplacedOnlyWithConsent)
{
    OpenSignInTab();
    Press("linkApple");
    SignInAs("A");
    PressAfter("Apple連攜完成", "OK");
    PopupRoot::DestroyAllPopups();

    LogInAsNew("駱可");
    OpenSignInTab();
    Press("linkApple");
    SignInAs("A");
    PressAfter("已有別的用戶登錄中", "取消");
    Press("linkApple");
    SignInAs("A");
    WaitFor("江茉");
    EXPECT_FALSE(Shows("會被登出"));
    Press("覆蓋登錄");
    PressAfter("Apple連攜完成", "OK");
    WaitFor("已連攜");
    EXPECT_FALSE(Shows("resident_a"));

    _server.Command("fail DeregisterTransferAsync 402");
    Press("unlinkApple");
    PressAfter("使用Apple帳號進行連動的", "OK");
    Press("unlinkApple");
    PressAfter("Apple連攜解除", "OK");
    StepUntil([] { return !Shows("已連攜"); });
}

TEST_F(SignInTest, AnEmptyAccountIdMeansThatNoAccountIsLinked)
{
    OpenSignInTab();
    for (const char* service : {"linkApple", "linkTwitter"}) {
        const auto element = Named(service)->FindAbove<IssueTransferElement>();
        element->UpdateUI({.ServiceIds = {{TransferType::Apple, ""}, {TransferType::Twitter, ""}}});
        EXPECT_TRUE(Named(service)) << service;
    }
}

TEST_F(SignInTest, TheSignInPageReturnsItsResultAndCloses)
{
    const Task<> shown = _twitter->ShowWebViewAsync("https://localhost/sign-in");
    StepSeconds(2);
    const SNSDeepLinkData result{.Target = TransferType::Twitter, .StatusCode = 402};
    FindFirst<WebViewStandIn>()->OpenFromPage("r2vx://close?sns=" + WebUtility::ToBase64UrlString(Serialize(result)));
    Await(shown);
    EXPECT_EQ(DeepLinkManager::SNSDeepLinkData().value().StatusCode, 402);
    EXPECT_FALSE(FindFirst<WebViewStandIn>());
}

TEST_F(SignInTest, TheServerCanDisableTheNativeSignIn)
{
    NativeSignInStandIn::Instance().Credential = SignInCredential{.IdentityToken = "token"};
    Make<AppleLoginManager>()->DoRegisterAsync().Forget();
    WaitFor("要使用Apple帳號進行認證嗎");
    EXPECT_THAT(NativeSignInStandIn::Instance().Requests(), IsEmpty());
}

TEST_F(SignInTest, TheNativeSignInNeedsAnIdentityToken)
{
    const auto signIn = [] { return Await(AppleLoginManager::LoginAuthByAppleFramework("nonce")); };
    EXPECT_THROW(signIn(), AppleLoginFailureException);
    NativeSignInStandIn::Instance().Credential = SignInCredential{.Type = SignInCredential::Kind::Password};
    EXPECT_THROW(signIn(), AppleLoginFailureException);
    NativeSignInStandIn::Instance().Credential = SignInCredential{.IdentityToken = "token"};
    EXPECT_EQ(signIn().IdentityToken, "token");
}

} // namespace
