#include "ui/items/RewardIcon.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/audio/testing/TestSounds.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/gacha/GachaTableMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/testing/FillTable.h"
#include "ui/ColorPreset.h"
#include "ui/items/RewardWithName.h"
#include "ui/items/testing/ItemsTest.h"

namespace {

using Shared::Objects::Card;
using Shared::Objects::Reward;
using testing::ElementsAre;
using testing::IsEmpty;
using Category = RewardCategory;

constexpr int CardId = 114001;
constexpr int Song = 110001;
constexpr int SongNotYetOut = 2;

std::string CardIconPath()
{
    return Card{.Id = CardId}.GetIconImagePath(Shared::Objects::CardIconTextureSize::Normal);
}

class RewardIconTest : public ItemsTest {
protected:
    static bool IsPopupOpen() { return bool(FindFirst<QZVPopupContentBase>()); }

    static void ClosePopup()
    {
        PressBackKey();
        StepUntil([] { return !IsPopupOpen(); });
    }

    Ref<RewardIcon> _icon = Show("<Node><RewardIcon/></Node>")->Find<RewardIcon>();
    Ref<StockIcon> _stockIcon = _icon->GetNode()->Find<StockIcon>();
};

TEST_F(RewardIconTest, EachRewardCategoryHasItsOwnPicture)
{
    const std::vector<std::pair<Reward, std::string>> cases{
        {{Category::Stock, 101, 12345}, "ondemand/stock_icon/stock_icon_00101.png"},
        {{Category::Card, CardId, 2}, CardIconPath()},
        {{Category::ClubItem, 1022, 2}, "ondemand/clubitem/clubitem_icon_001022.png"},
        {{Category::Music, Song, 2}, MusicMaster::Get(Song)->JacketPathTermUnchecked()},
        {{Category::Stamp, 1, 2}, "ondemand/stamp/stamp_00001.png"},
        {{Category::Honor, 1, 2}, "ondemand/reward_icon/honor.png"},
        {{Category::Episode, 1, 2}, "ondemand/reward_icon/episode.png"},
        {{Category::Movie, Song, 2}, "ondemand/reward_icon/movie.png"},
    };
    std::vector<std::string> paths;
    for (const auto& [reward, path] : cases)
        paths.push_back(path);
    PublishPictures(paths);

    int width = 0;
    for (const auto& [reward, path] : cases) {
        Await(_icon->SetIconAsync(reward));
        EXPECT_EQ(PictureWidth(_icon), ++width) << path;
        EXPECT_EQ(TextsOf(_icon), width == 1 ? std::vector<std::string>{"x12345"} : std::vector<std::string>{}) << path;
    }

    Await(_icon->SetIconAsync({Category::Stock, 101, 0}));
    EXPECT_THAT(TextsOf(_icon), IsEmpty());
    Await(_icon->SetIconAsync({Category::Stock, 101, 5}, false, true));
    EXPECT_THAT(TextsOf(_icon), IsEmpty());
    EXPECT_TRUE(_stockIcon->SetIconAsync(CardId, true, Category::Card).IsDone());
    EXPECT_EQ(PictureWidth(_icon), 1);
}

TEST_F(RewardIconTest, TheOldPictureDisappearsWhileANewPictureLoads)
{
    PublishPictures({"ondemand/stock_icon/stock_icon_00101.png", CardIconPath()});
    Await(_icon->SetIconAsync({Category::Stock, 101, 1}));
    const Task<> copy = _icon->SetIconAsync({Category::DuplicateCard, CardId});
    EXPECT_EQ(PictureWidth(_icon), 0);
    Await(copy);
    EXPECT_GT(PictureWidth(_icon), 1);
}

TEST_F(RewardIconTest, ALongPressOpensTheRewardsDetails)
{
    Give(101, 12345);
    Player::Data->Inventory.DuplicateCards[CardId] = 7;
    MusicMaster later = *MusicMaster::Get(Song);
    later.Id = SongNotYetOut;
    later.StartDate = Date::Max();
    FillTable<MusicMaster>({*MusicMaster::Get(Song), later});
    const std::vector<std::pair<Reward, std::vector<std::string>>> cases{
        {{Category::Stock, 101}, {StockMaster::Get(101)->Summary, "12,345"}},
        {{Category::Stamp, 1}, {}},
        {{Category::Card, CardId}, {CardMaster::Get(CardId)->SkillName}},
        {{Category::DuplicateCard, CardId}, {CardMaster::Get(CardId)->GetCardStackItemName(), "7"}},
        {{Category::Episode, 1}, {}},
        {{Category::ClubItem, 1022}, {ClubItemMaster::Get(1022)->Description, "最高等級", "・"}},
        {{Category::Music, Song}, {"樂曲詳細", MusicMaster::Get(Song)->Name}},
        {{Category::Music, SongNotYetOut}, {}},
        {{Category::Honor, 1}, {"稱號詳細", HonorMaster::Get(1)->Description}},
    };
    for (const auto& [reward, texts] : cases) {
        SCOPED_TRACE(fmt::format("{} {}", EnumName(reward.Category), reward.Id));
        Await(_icon->SetIconAsync(reward));
        LongPress(_icon);
        ASSERT_EQ(IsPopupOpen(), !texts.empty());
        for (const std::string& text : texts)
            EXPECT_TRUE(Shows(text)) << text;
        if (IsPopupOpen())
            ClosePopup();
    }

    Await(_stockIcon->SetIconAsync(101, false));
    LongPress(_icon);
    EXPECT_FALSE(IsPopupOpen());
}

TEST_F(RewardIconTest, ARandomItemTellsItsChancesInsteadOfAnAmount)
{
    FillTable<RandomStockMaster>({{.Id = 1, .OriginalStockId = 601, .StockId = 101, .Amount = 5, .Rate = 1},
                                  {.Id = 2, .OriginalStockId = 999, .StockId = 102, .Amount = 1, .Rate = 9},
                                  {.Id = 3, .OriginalStockId = 601, .StockId = 501, .Amount = 2, .Rate = 2}});
    Await(_icon->SetIconAsync({Category::Stock, 601}));
    LongPress(_icon);
    EXPECT_FALSE(Shows("持有數"));
    Press("內容確認");
    Settle();
    EXPECT_THAT(TextsOf(Named("RandomStockListView")), ElementsAre(StockMaster::Get(101)->Name + "x5", "33.333%",
                                                                   StockMaster::Get(501)->Name + "x2", "66.667%"));
}

TEST_F(RewardIconTest, ATapPlaysTheVoiceOfTheShownStamp)
{
    TestSounds::InstallSheet("voice/stamp", {{.Id = 7, .Name = "Stamp_1", .LengthMs = 300}});
    SoundPlayer::ReloadPlayerAcb();
    FillTable<StampMaster>({{.Id = 1, .HasVoice = true}});
    const auto tapAndListen = [this](Reward reward) {
        StepSeconds(0.5f);
        Await(_icon->SetIconAsync(reward));
        bool isHeard = false;
        Subscription listening = _icon->OnClick().Add(Owner::Program(), [&] { isHeard = true; });
        Tap(_icon);
        listening.End();
        EXPECT_TRUE(isHeard);
        return TestSounds::PlayingCueIds();
    };
    EXPECT_THAT(tapAndListen({Category::Stamp, 1}), ElementsAre(7));
    EXPECT_THAT(tapAndListen({Category::Stamp, 2}), IsEmpty());
    EXPECT_THAT(tapAndListen({Category::Card, CardId}), IsEmpty());
}

TEST_F(RewardIconTest, ShowingAnotherItemRemovesThePictureOfASpareCopy)
{
    PublishPictures({CardIconPath(), "ondemand/stock_icon/stock_icon_00101.png", "ondemand/gacha/roulette/1.png"});
    const Task<> overtaken = _stockIcon->SetIconAsync(CardId, true, Category::DuplicateCard);
    Await(_stockIcon->SetIconAsync(101));
    Await(overtaken);
    EXPECT_EQ(PictureWidth(_icon), 2);
    EXPECT_FALSE(Named("cardFace"));

    Await(_stockIcon->SetIconAsync(CardId, true, Category::DuplicateCard));
    EXPECT_TRUE(Named("cardFace") && Named("cardGlass"));
    EXPECT_GT(PictureWidth(_icon), 3);

    Await(_stockIcon->SetIconAsync(GachaRouletteMaster::Get(1), 5));
    EXPECT_EQ(PictureWidth(_icon), 3);
    EXPECT_FALSE(Named("cardFace") || Named("cardGlass"));
}

TEST_F(RewardIconTest, ARouletteSlotShowsAnAmountOnlyForItems)
{
    const GachaRouletteMaster present{
        .Id = 8, .Type = GachaRouletteType::StockPresent, .TargetId = 101, .EffectValue = 5};
    Await(_stockIcon->SetIconAsync(&present, 5));
    EXPECT_THAT(TextsOf(_icon), ElementsAre("x5"));

    Await(_stockIcon->SetIconAsync(GachaRouletteMaster::Get(1), 5));
    EXPECT_THAT(TextsOf(_icon), IsEmpty());
    LongPress(_icon);
    EXPECT_TRUE(Shows(GachaRouletteMaster::Get(1)->GetName()));
    EXPECT_FALSE(Shows("持有數"));
}

TEST_F(RewardIconTest, ANamedRewardShowsItsAmountAfterAMultiplicationSign)
{
    const auto view = Show("<RewardWithName/>")->Get<RewardWithName>();
    view->Render({Category::Stock, 101, 3});
    EXPECT_THAT(TextsOf(view), ElementsAre("x3", StockMaster::Get(101)->Name, "×3"));
}

TEST_F(RewardIconTest, ACardIconShowsTheChosenValueOrElseTheLevel)
{
    const auto icon = Show("<CardIcon/>")->Get<CardIcon>();
    const auto card = std::make_shared<Card>(Card{.Id = CardId, .Level = {.Value = 12}, .Affection = 34});
    Await(icon->SetDataAsync(card, {.ParameterType = CardParameterType::SkillName}));
    EXPECT_THAT(TextsOf(icon), ElementsAre("等級", "12"));
    EXPECT_EQ(Labelled("12")->Get<Label>()->GetColor(), Color::White);

    Await(icon->SetDataAsync(card, {.ParameterType = CardParameterType::Affection, .ShowDetailOnHold = false}));
    EXPECT_THAT(TextsOf(icon), ElementsAre("34"));
    LongPress(icon);
    EXPECT_FALSE(IsPopupOpen());

    Await(icon->SetDataAsync(Card::CreatePerfectCard(CardId, CardIllustType::Normal)));
    EXPECT_EQ(Labelled("等級")->Get<Label>()->GetColor(), ColorPreset::MaxParameter);
}

} // namespace
