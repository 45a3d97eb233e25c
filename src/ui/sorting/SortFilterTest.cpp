#include "core/Json.h"
#include "debug/gallery/SortFilterDemo.h"
#include "debug/gallery/testing/ReportingPageTest.h"
#include "framework/appbase/InputGuards.h"
#include "master/cards/CardMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"
#include "ui/sorting/CheckBox.h"
#include "ui/sorting/CheckBoxPanel.h"
#include "ui/views/UnitLogo.h"

namespace {

using testing::ElementsAre;
using Indexes = std::set<int>;

class SortFilterTest : public ReportingPageTest {
protected:
    SortFilterTest() { UsePackedTables(); }

    void ShowPanel(AnyEnumMember type, const std::vector<std::string>& names)
    {
        Destroy(panel);
        panel = Show("<Node><CheckBoxPanel/></Node>")->Find<CheckBoxPanel>();
        panel->Show(type, names, true);
        panel->SetValue({0});
        panel->OnValueChanged().Subscribe(panel.Get(), [this] { heard.push_back(panel->GetOnValues()); });
        Step();
    }

    Ref<CheckBoxPanel> panel;
    std::vector<Indexes> heard;
};

TEST_F(SortFilterTest, InvalidValuesInSavedFiltersAreIgnored)
{
    EXPECT_EQ(ToJson(SortFilterSetting(2, SortDirection::Descending, {{0}, {1, 3}, {}})),
              R"({"_sortType":2,"_sortDirection":1,"_filterValuesSaveString":["0","1,3",""]})");
    EXPECT_THAT(FromJson<SortFilterSetting>(R"({"_filterValuesSaveString":["1,x,,3",""]})").FilterValues(),
                ElementsAre(Indexes{1, 3}, Indexes{}));
}

TEST_F(SortFilterTest, SelectingTheBoxForAllClearsTheOtherBoxes)
{
    ShowPanel(CardFilterType::Episode, {"全部", "甲", "乙"});
    for (const char* box : {"乙", "甲", "乙", "甲", "全部", "全部"})
        Press(box);
    EXPECT_THAT(heard, ElementsAre(Indexes{2}, Indexes{1, 2}, Indexes{1}, Indexes{1}, Indexes{0}, Indexes{0}));
}

TEST_F(SortFilterTest, ListenersAreNotifiedAfterAllBoxesAreUpdated)
{
    ShowPanel(CardFilterType::Episode, {"全部", "甲", "乙"});
    panel->SetValue({1});
    heard.clear();
    panel->SetValue({2, 9});
    EXPECT_THAT(heard, ElementsAre(Indexes{2}, Indexes{2}));
}

TEST_F(SortFilterTest, OnlyOneFavoriteListCanBeSelected)
{
    SampleWorld::StartPlayer();
    Player::UpdateMusicFavoriteDeckName(0, "睡前");
    ShowPanel(MusicFilterType::Favorites, {"全部", "1", "2"});
    Player::UpdateMusicFavoriteDeckName(1, "<size=99>通勤");
    EXPECT_FALSE(Labelled("<size=99>通勤")->Get<Label>()->HasMarkup());

    for (const char* box : {"睡前", "<size=99>通勤", "<size=99>通勤"})
        Press(box);
    panel->SetValue({0});
    EXPECT_THAT(heard, ElementsAre(Indexes{1}, Indexes{2}, Indexes{0}));
}

TEST_F(SortFilterTest, OnlyBandsShowALogoInsteadOfTheirName)
{
    ShowPanel(CardFilterType::Unit, {"全部", "霧色迴路", "里民", "無名"});
    EXPECT_EQ(The<UnitLogo>("1")->GetNode()->Find<Image>()->GetPicture(), Picture::Load("units/logo2"));
    EXPECT_FALSE(Shows("霧色迴路"));
    EXPECT_TRUE(Shows("里民") && Shows("無名"));
}

TEST_F(SortFilterTest, SkillFiltersWithoutAvailableCardsAreHidden)
{
    SampleWorld::StopClock();
    FillTable<SkillMaster>({{.Id = 1, .ScoreUpRate = 20}, {.Id = 2, .ComboSupportCount = 1}});
    FillTable<CardMaster>({SampleWorld::Running(CardMaster{.Id = 1, .SkillParameterPrimaryKey = 1}),
                           SampleWorld::Ended(CardMaster{.Id = 2, .SkillParameterPrimaryKey = 2})});
    ShowPanel(CardFilterType::Skill, {"全部", "加分", "連擊", "回復"});
    EXPECT_TRUE(Shows("加分"));
    EXPECT_FALSE(Shows("連擊") || Shows("回復"));
}

TEST_F(SortFilterTest, TheSettingsAreRestoredWhenThePageReopens)
{
    StartInputGuards();
    Open("SortFilter");
    const Color unfiltered = Labelled("角色")->Get<Label>()->GetColor();
    Press("▼遞減");
    Press("sortType");
    Press("Technical");
    Tap(Named("group0")->AtPath("boxes/5"));
    Press("關閉");
    StepSeconds(0.5f);

    OpenPage("SortFilter");
    const auto rarest = CardMaster::Where([](auto* card) { return card->Rarity() == RarityMaster::GetList().at(4); });
    EXPECT_EQ(TakeReport(), fmt::format("{} cards", rarest.size()));
    EXPECT_TRUE(Shows(rarest.at(0)->CardName) && Shows("▲遞增"));
    EXPECT_NE(Labelled("Technical")->Get<Label>()->GetColor(), unfiltered);
    Press("sortType");
    StepSeconds(0.5f);
    EXPECT_EQ(The<CheckBoxPanel>("group0")->GetOnValues(), Indexes{5});

    Press("恢復預設");
    EXPECT_EQ(The<CheckBoxPanel>("group0")->GetOnValues(), Indexes{0});
    EXPECT_EQ(TakeReport(), fmt::format("{} cards", CardMaster::GetList().size()));
}

TEST_F(SortFilterTest, ChangingTheSortOrderKeepsHiddenFilters)
{
    const auto model = std::make_shared<GalleryCardsModel>();
    model->UpdateSetting({1, SortDirection::Ascending, {{2}, {0}, {1, 3}}});
    const auto view = Show(R"(<GallerySortView style="sortFilter" filters="no"/>)")->Find<GallerySortView>();
    std::vector<std::string> proposed;
    view->OnUpdateSetting().Subscribe(view.Get(), [&](const auto& setting) { proposed.push_back(ToJson(setting)); });
    view->Show(model);

    Press("Technical");
    Press("ascending");
    view->SetValue({0, SortDirection::Ascending, {}});
    const auto filters = model->CurrentSetting().FilterValues();
    EXPECT_THAT(proposed, ElementsAre(ToJson(SortFilterSetting(3, SortDirection::Ascending, filters)),
                                      ToJson(SortFilterSetting(3, SortDirection::Descending, filters))));
    EXPECT_EQ(model->CurrentSetting().SortType(), 1);
}

} // namespace
