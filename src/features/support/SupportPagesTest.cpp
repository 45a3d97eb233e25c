#include "app/links/CustomHrefCommand.h"
#include "app/title/testing/TitleTest.h"
#include "assets/testing/LocalResources.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Label.h"
#include "features/information/InformationListPopUp.h"
#include "features/information/InformationPopUp.h"
#include "features/information/InformationSaveData.h"
#include "features/support/faq/FAQListManager.h"
#include "framework/popup/OpenPopup.h"
#include "net/testing/ScreenTest.h"

namespace {

constexpr const char* TopicWithLink = "鑽石商店開張，收銀機是假的";

Vector2 PlaceOfLink(Ref<Node> topics)
{
    const auto texts = topics->FindAll<Label>();
    const auto isOnLink = [&](Vector2 point) {
        return std::ranges::any_of(texts, [point](const Ref<Label>& text) { return text->LinkAt(point).has_value(); });
    };
    Vector2 point = Screen::Size() * 0.1f;
    while (point.y < Screen::Size().y && !isOnLink(point))
        point.y += 10;
    return point;
}

class SupportPagesTest : public ScreenTest {
protected:
    SupportPagesTest() { Open("Home"); }

    static void Choose(std::string_view page)
    {
        Press(page);
        Settle();
    }

    static void Follow(const char* link)
    {
        CustomHrefCommand::Execute(link);
        Settle();
    }
};

TEST_F(SupportPagesTest, TheHelpPageLeadsToTheSupport)
{
    Follow("popup:HelpPopup");
    Choose("LIVE");
    Press("活力與通關");
    AwaitText("漏掉音符會減少活力。");
    Press("支援");
    AwaitText("遊戲內公告");
    EXPECT_FALSE(Shows("活力與通關"));
}

TEST_F(SupportPagesTest, QuestionsCanBeFoundByKeywordAndCategory)
{
    Follow("popup:SupportPopup");
    Choose("關鍵字搜尋");
    Fill(Named("keywordInput"), "EXPERT");
    Press("Expert 譜面選不到");
    AwaitText("通關同一首樂曲的 Hard");
    Settle();
    Fill(Named("keywordInput"), "查無此紀錄");
    EXPECT_FALSE(Shows("Expert 譜面選不到"));
    EXPECT_TRUE(Shows("沒有符合的問題。"));

    Choose("類別搜尋");
    Press("LIVE的FAQ（4題）");
    Press("Expert 譜面選不到");
    AwaitText("通關同一首樂曲的 Hard");
    Press("類別搜尋");
    EXPECT_TRUE(Shows("LIVE的FAQ（4題）"));
    EXPECT_EQ(std::ranges::count(_server.TakeCalls(), "ISupportService/CountFAQAccessAsync"), 1);
}

TEST_F(SupportPagesTest, OpeningAnFaqEntryIsCountedUnlessItsIdIsNegative)
{
    Follow("popup:SupportPopup");
    Choose("注目的FAQ");
    Shared::Objects::FAQ hint, question;
    hint.Id = -1;
    hint.QuestionTitle = "先看這裡";
    question.QuestionTitle = "第零題";
    Named("mostAccessed")->Get<FAQListManager>()->SetList({hint, question});
    Settle();
    _server.TakeCalls();
    Press("先看這裡");
    Settle();
    EXPECT_THAT(_server.TakeCalls(), testing::IsEmpty());
    Press("第零題");
    Settle();
    EXPECT_THAT(_server.TakeCalls(), testing::ElementsAre("ISupportService/CountFAQAccessAsync"));
}

TEST_F(SupportPagesTest, ALinkInATopicOpensItsScreen)
{
    _server.Command("clock 2025-03-01 20:00");
    Follow("popup:SupportPopup");
    Press(TopicWithLink);
    AwaitText("前往鑽石商店");
    Settle();
    TapAt(PlaceOfLink(Named("topics")));
    AwaitScreen("DiamondShop");
    EXPECT_FALSE(Shows(TopicWithLink));
}

using SupportOnTitleTest = TitleTest;

TEST_F(SupportOnTitleTest, LinksInATopicRequireALogin)
{
    _server.Command("clock 2025-03-01 20:00");
    LoadTitle();
    SkipOpening();
    CustomHrefCommand::Execute("popup:SupportPopup");
    Press(TopicWithLink);
    AwaitText("前往鑽石商店");
    Settle();
    TapAt(PlaceOfLink(Named("topics")));
    Settle();
    EXPECT_TRUE(Shows("登入之後才能前往。"));
    EXPECT_TRUE(Shows(TopicWithLink));
}

TEST_F(SupportPagesTest, ANoticeShowsNoDateWhenItHasNone)
{
    Shared::Objects::Information notice;
    notice.Title = "水退了";
    OpenPopupAsync<InformationPopUp>(notice).Forget();
    AwaitText(notice.Title);
    EXPECT_FALSE(Shows("0001/01/01"));
}

TEST_F(SupportPagesTest, NoticesLoseTheirNewMarkWhenRead)
{
    constexpr const char* Fault = "關於聲音比畫面晚到";
    Follow("popup:InformationListPopUp");
    AwaitText("給新來的送電員");
    EXPECT_FALSE(Shows(Fault));
    EXPECT_TRUE(Named("newNotices") && Named("newFaults") && Named("newContents"));

    Choose("異常");
    Press(Fault);
    Acknowledge("請在「LIVE設定」裡調整音效延遲。", "關閉");
    Settle();
    EXPECT_FALSE(Named("newFaults"));
    Choose("內容一覽");
    EXPECT_FALSE(Named("newContents"));
    EXPECT_TRUE(Named("newNotices"));

    // Marks notice 12345 as read, although the server does not list such a notice. The popup must remove this mark when
    // it opens the next time.
    InformationSaveData readMarks = InformationSaveData::Load();
    readMarks.ReadInformationIds.insert(12345);
    readMarks.Save();
    Press("關閉");
    Follow("popup:InformationListPopUp");
    AwaitText("給新來的送電員");
    EXPECT_FALSE(InformationSaveData::Load().ReadInformationIds.contains(12345));
    EXPECT_TRUE(InformationSaveData::Load().ReadInformationIds.contains(8));
}

struct OneBanner {
    static constexpr int Width = 4;

    OneBanner() { Resources.Publish({{"ondemand/information/contents_missions.jpg", LocalResources::Png(Width, 2)}}); }

    TestResources Resources;
};

class NoticeBannerTest : protected OneBanner, public ScreenTest {
protected:
    NoticeBannerTest() : ScreenTest({.Resources = Resources.Folder()}) {}

    static std::vector<Ref<Image>> Banners() { return FindFirst<InformationListPopUp>()->GetNode()->FindAll<Image>(); }
};

TEST_F(NoticeBannerTest, SpaceIsReservedForABannerWhileItLoads)
{
    Open("Home");
    _server.Command("file contents_missions slow 3");
    CustomHrefCommand::Execute("popup:InformationListPopUp");
    Settle();
    Press("內容一覽");
    StepSeconds(1);
    ASSERT_EQ(Banners().size(), 1u);
    EXPECT_FALSE(Banners().front()->GetPicture());
    StepSeconds(4);
    ASSERT_EQ(Banners().size(), 1u);
    EXPECT_EQ(Banners().front()->GetPicture()->GetTexture()->Width(), Width);
}

} // namespace
