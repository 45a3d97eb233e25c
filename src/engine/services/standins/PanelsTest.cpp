#include "core/Places.h"
#include "engine/app/Application.h"
#include "engine/app/Frame.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/graphics/files/Png.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Clipboard.h"
#include "engine/services/PurchaseStore.h"
#include "engine/services/standins/AddressOpenerStandIn.h"
#include "engine/services/standins/ShareSheetStandIn.h"
#include "engine/services/standins/ToastStandIn.h"
#include "engine/services/standins/WebViewStandIn.h"
#include "engine/testing/WidgetTest.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Shows a screen with a single button that fills it. `backKeys` counts how often the back key has reached the screen.
class PanelsTest : public WidgetTest {
protected:
    PanelsTest()
    {
        Frame::Hook(FrameStep::Input, Owner::Program(), [this] { backKeys += Input::KeyPressed(Key::Escape); });
    }

    Ref<Node> screen = Show(R"(<Node><Button name="below"/><Node name="area" size="1000 600"/></Node>)");
    int backKeys = 0;
};

TEST_F(PanelsTest, AToastDisappearsAfterTwoSeconds)
{
    Clock::SetScale(0);
    Toast::Get().Show("first");
    Step(100);
    Toast::Get().Show("<b>second");
    Step(115);
    EXPECT_FALSE(Shows("first"));
    ASSERT_TRUE(Shows("<b>second"));

    Step(10);
    EXPECT_FALSE(Shows("second"));
}

TEST_F(PanelsTest, AToastWithALongerTextStaysLonger)
{
    const std::string text = "下載還沒有完成。再敲一次，就從剛才的地方繼續。";
    Toast::Get().Show(text);
    StepSeconds(4.5f);
    EXPECT_TRUE(Shows(text));
    StepSeconds(0.2f);
    EXPECT_FALSE(Shows(text));
}

TEST_F(PanelsTest, CopyingTheSharedTextClosesTheSharePanel)
{
    const std::filesystem::path picture = Places::Persistent() / "screenshot.png";
    WritePng(picture, Bitmap(16, 9, Color::White));
    ShareSheet::Get().Share({"私人房間ID:1234\n👤me", "https://example.com", picture});
    Step();
    EXPECT_TRUE(Shows("私人房間ID:1234\nme"));
    EXPECT_EQ(FindFirst<TextureImage>()->GetTexture()->Width(), 16);
    EXPECT_FALSE(CanReach(Named("below")));

    Press("複製文字");
    EXPECT_EQ(Clipboard::Get().Text(), "私人房間ID:1234\n👤me\nhttps://example.com");
    EXPECT_TRUE(CanReach(Named("below")));
    EXPECT_THAT(ShareSheetStandIn::Instance().Requests(), ElementsAre("Share screenshot.png"));
}

TEST_F(PanelsTest, TheBackKeyClosesTheSharePanelAndNothingBelowIt)
{
    ShareSheet::Get().Share({"first"});
    ShareSheet::Get().Share({"second"});
    Step();
    PressKey(Key::Escape);
    EXPECT_FALSE(Shows("first") || Shows("second"));
    EXPECT_EQ(backKeys, 0);

    PressKey(Key::Escape);
    EXPECT_EQ(backKeys, 1);
}

struct BuyerListener : PurchaseListener {
    void OnStarted() override {}
    void OnStartFailed(StoreStartFailure) override {}
    void OnPurchased(const StoreProductPtr&) override { Heard.push_back("bought"); }
    void OnPurchaseFailed(const StoreProductPtr&, PurchaseFailure reason) override
    {
        Heard.push_back(EnumName(reason));
    }
    void OnPurchaseDeferred(const StoreProductPtr&) override { Heard.push_back("deferred"); }

    std::vector<std::string> Heard;
};

TEST_F(PanelsTest, TheStoreAsksForConfirmationBeforeEachPurchase)
{
    BuyerListener buyer;
    PurchaseStore::Get().Start(&buyer, {{"yeli.diamond.1"}, {"yeli.diamond.2"}});
    Step(10);
    const auto buy = [](const char* product) {
        PurchaseStore::Get().Purchase(product);
        Step();
        EXPECT_TRUE(Shows("不會動用真的錢"));
    };
    buy("yeli.diamond.1");
    EXPECT_TRUE(Shows("鑽石 60 顆") && Shows("TWD 30"));
    PressKey(Key::Escape);
    EXPECT_EQ(backKeys, 0);
    buy("yeli.diamond.1");
    Press("取消");
    buy("yeli.diamond.2");
    Press("確定購買");
    Step(10);
    EXPECT_THAT(buyer.Heard, ElementsAre("UserCancelled", "UserCancelled", "bought"));
}

class WebViewTest : public PanelsTest {
protected:
    WebViewTest()
    {
        view->Cover(Named("area")->GetRect());
        view->AddScheme("r2vx");
        view->OnPageStarted.Add(Owner::Program(), [this] { heard.push_back("started"); });
        view->OnPageFinished.Add(Owner::Program(), [this] { heard.push_back("finished"); });
        view->OnPageFailed.Add(Owner::Program(), [this] { heard.push_back("failed"); });
        view->OnBackKey.Add(Owner::Program(), [this] { heard.push_back("back"); });
        view->OnMessage.Add(Owner::Program(), [this](const WebViewMessage& message) { messages.push_back(message); });
    }

    Ref<WebViewStandIn> view = Make<WebViewStandIn>();
    std::vector<std::string> heard;
    std::vector<WebViewMessage> messages;
};

TEST_F(WebViewTest, TheParametersOfAnAddressAreHiddenButReachTheBrowser)
{
    const std::string address = "https://localhost:8443/sign-in?token=secret";
    view->Load("https://replaced");
    view->Load(address);
    EXPECT_THAT(heard, IsEmpty());
    Step(10);
    EXPECT_THAT(heard, ElementsAre("started", "finished"));
    EXPECT_FALSE(Shows("localhost"));

    Await(view->ShowAsync(0.4f));
    EXPECT_TRUE(Shows("https://localhost/sign-in"));
    EXPECT_FALSE(Shows("secret"));
    EXPECT_THAT(view->Requests(), testing::Each(testing::Not(testing::HasSubstr("secret"))));
    const Task<std::string> opened = AddressOpenerStandIn::Instance().OnOpened.Next(Owner::Program());
    Press("開啟瀏覽器");
    EXPECT_EQ(Await(opened), address);

    Destroy(view);
    EXPECT_FALSE(Shows("localhost"));
}

TEST_F(WebViewTest, ALocalFileCannotBeLoaded)
{
    view->Load("file:///etc/passwd");
    Step(10);
    EXPECT_THAT(heard, ElementsAre("started", "failed"));
}

TEST_F(WebViewTest, AcceptsMessagesOnlyFromAllowedHostsAndSchemes)
{
    Await(view->ShowAsync());
    for (const char* page :
         {"https://example.com/localhost", "https://localhost@example.com/", "https://localhost.example.com",
          "https://example.com\\@localhost/", "https://localhost/"}) {
        view->Load(page);
        Application::ReportLink("other://close");
        Application::ReportLink("r2vx://Close/now?sns=a=b&flag#end");
        Step(10);
    }

    ASSERT_EQ(messages.size(), 1u);
    EXPECT_EQ(messages[0].RawAddress, "r2vx://Close/now?sns=a=b&flag#end");
    EXPECT_EQ(messages[0].Path, "Close/now");
    EXPECT_EQ(messages[0].Arguments["sns"], "a=b");
    EXPECT_EQ(messages[0].Arguments.size(), 2u);
}

TEST_F(WebViewTest, TheBackKeyHidesThePageOnlyIfItMayClose)
{
    view->Load("https://localhost/");
    Await(view->ShowAsync(0.4f));
    view->MayClose = [] { return false; };
    PressKey(Key::Escape);
    EXPECT_TRUE(Shows("localhost"));

    view->MayClose = nullptr;
    PressKey(Key::Escape);
    EXPECT_FALSE(Shows("localhost"));
    PressKey(Key::Escape);
    EXPECT_THAT(heard, ElementsAre("started", "finished", "back", "back"));
    EXPECT_EQ(backKeys, 1);
}

TEST_F(WebViewTest, ShowingThePageEndsARunningFadeOut)
{
    view->Load("https://localhost/");
    Await(view->ShowAsync());
    const Task<> hiding = view->HideAsync(0.4f);
    Step(5);
    const Task<> showing = view->ShowAsync(0.4f);

    Await(hiding, 0.05f);
    Await(showing);
    EXPECT_TRUE(Shows("localhost"));
}

} // namespace
} // namespace Engine
