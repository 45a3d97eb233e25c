#include "debug/gallery/testing/ReportingPageTest.h"
#include "engine/widgets/ScrollView.h"
#include "ui/sorting/FilterTypes.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class TabsTest : public ReportingPageTest {
protected:
    static Ref<Tab> NewTab() { return Show(R"(<Node><Tab size="900 88"/></Node>)")->Find<Tab>(); }

    static std::vector<std::string> TextsOf(Ref<Node> node)
    {
        std::vector<std::string> texts;
        for (const Ref<Label>& label : node->FindAll<Label>())
            texts.push_back(label->Text());
        return texts;
    }
};

TEST_F(TabsTest, ANewTabBarSelectsItsFirstTab)
{
    std::vector<std::string> texts;
    for (const char* text : {"一", "二", "三", "四", "五"}) {
        texts.push_back(text);
        const Ref<Tab> tab = NewTab();
        const auto toggles = tab->Create(texts);
        EXPECT_EQ(TextsOf(tab->GetNode()), texts);
        EXPECT_EQ(tab->GetNode()->FindAll<Toggle>(), toggles);
        EXPECT_EQ(ToggleExtensions::GetOnIndex(toggles), 0);
    }

    const Ref<Tab> ofMembers = NewTab();
    ofMembers->Create<CharacterAlbumCardFilterType>();
    EXPECT_THAT(TextsOf(ofMembers->GetNode()), ElementsAre("解放狀態", "進化狀態"));
}

TEST_F(TabsTest, ATabShowsOnlyItsOwnContent)
{
    Open("Tabs");
    EXPECT_THAT(sounds.Take(), IsEmpty());
    EXPECT_TRUE(Shows("水開始退了"));
    EXPECT_FALSE(Shows("最後一首"));

    Press("凌晨");
    Press("凌晨");
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::Select));
    EXPECT_FALSE(Shows("水開始退了"));
    EXPECT_TRUE(Shows("最後一首"));
}

TEST_F(TabsTest, ResettingTabsNotifiesListenersEvenWithoutAChange)
{
    const Ref<Tab> tab = NewTab();
    const auto toggles = tab->Create({"一", "二", "三"});
    std::vector<int> heard;
    ToggleExtensions::OnSelectChanged(toggles).Subscribe(tab.Get(), [&](int index) { heard.push_back(index); });

    tab->SetActive(false);
    ToggleExtensions::ResetToggles(toggles, 0);
    ToggleExtensions::ResetToggles(toggles, 2);
    ToggleExtensions::ResetTogglesWithoutNotify(toggles, 1);
    EXPECT_THAT(heard, ElementsAre(0, 0, 2));
    EXPECT_THAT(sounds.Take(), IsEmpty());
    EXPECT_EQ(ToggleExtensions::GetOnIndex({nullptr, toggles[0], toggles[1]}), 2);
    EXPECT_EQ(ToggleExtensions::GetOnIndex({toggles[0], toggles[2]}), -1);
}

TEST_F(TabsTest, EachTabRemembersItsScrollPosition)
{
    Open("Tabs");
    const Ref<ScrollView> list = The<ScrollView>("stairs");
    Drag(CenterOf(list), {0, 250});
    const float left = list->Content()->Position().y;
    ASSERT_GT(left, 200);

    Press("上樓");
    EXPECT_EQ(list->Content()->Position().y, 0);
    Drag(CenterOf(list), {0, 200}, Lift::Thrown);
    Press("下樓");
    StepSeconds(1);
    EXPECT_EQ(list->Content()->Position().y, left);
}

TEST_F(TabsTest, CloningAToggleReplacesItByOneForEachText)
{
    Open("Tabs");
    EXPECT_THAT(TextsOf(Named("ways")), ElementsAre("走路", "電車", "早班船"));
    const auto ways = Named("ways")->FindAll<Toggle>();
    EXPECT_EQ(ToggleExtensions::GetOnIndex(ways), 1);
    Press("早班船");
    EXPECT_EQ(TakeReport(), "way: 2");

    EXPECT_EQ(ToggleExtensions::GetOnIndex(ToggleExtensions::Clone(ways[2], {"甲", "乙"}, 5)), -1);
}

TEST_F(TabsTest, DecorationsShowTheStateOfTheirToggle)
{
    Open("Tabs");
    for (const bool isOn : {false, true, false}) {
        EXPECT_THAT(TextsOf(Named("favorite")), ElementsAre(isOn ? "已收藏" : "加入收藏"));
        EXPECT_EQ(Named("full") != nullptr, isOn);
        EXPECT_EQ(Named("hollow") != nullptr, !isOn);
        EXPECT_EQ(The<Label>("autoOn")->Alpha(), isOn ? 1 : 0);
        EXPECT_EQ(The<Label>("autoOff")->Alpha(), isOn ? 0 : 1);
        Press("favorite");
        Press("auto");
    }
}

} // namespace
