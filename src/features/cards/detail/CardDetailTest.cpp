#include "assets/testing/LocalResources.h"
#include "engine/puppet/Puppet.h"
#include "engine/scene/Scenes.h"
#include "features/cards/detail/CardDetailPopup.h"
#include "features/cards/illust/CardIllustExpandView.h"
#include "features/cards/illust/PremiumCard.h"
#include "features/cards/illust/PremiumCardManager.h"
#include "features/cards/testing/CardScreenTest.h"
#include "framework/adv/character/testing/TestModels.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "ui/cards/CardIcon.h"

using Shared::Objects::Card;
using testing::HasSubstr;

class CardDetailPresenter;

namespace {

using CardDetailTest = CardScreenTest;

TEST_F(CardDetailTest, HoldingAnOwnCardsIconOpensItsDetailScreen)
{
    Open("CardList");
    LongPress(Listed(Amo));
    AwaitScreen("CardDetail");
    const CardParameters values = Player::FindCard(Amo)->GetParameters();
    EXPECT_THAT(TextOf("values"), HasSubstr(fmt::format("Technical {} (+0.0%)", values[1])));
    EXPECT_THAT(TextOf("level"), HasSubstr("1 / 30"));
    EXPECT_FALSE(Named("changeIllustration")->Get<Button>()->Interactable());

    GoBackTo("CardList");
    const auto icon = Listed(Amo);
    icon->SetDataAsync(std::make_shared<Card>(*icon->Card())).Forget();
    LongPress(icon);
    AwaitText("[電鍋在唱歌]江茉");
    const CardParameters grown = Card::CreatePerfectCard(Amo, CardIllustType::Normal)->GetParameters({1, 1, 1});
    EXPECT_THAT(TextOf("values"), HasSubstr(fmt::format("Technical {}", grown[1])));
    Press("入手方法確認");
    AwaitText("・轉蛋 「今晚誰在台上」");
}

TEST_F(CardDetailTest, TheChosenTabIsKeptAfterReturningFromStacking)
{
    Give(fmt::format("DuplicateCard {}", Xiaoman));
    OpenOn<CardDetailPresenter>(Xiaoman);
    Press("特訓情報");
    Press("特訓");
    AwaitScreen("CardStack");
    GoBackTo("CardDetail");
    Press("特訓", 1);
    AwaitScreen("CardStack");

    Await(ISingleCardPresenter::LoadAsync<CardDetailPresenter>(Xiaoman));
    EXPECT_TRUE(Shows("距離下一級"));
}

TEST_F(CardDetailTest, TheServerStoresTheChosenIllustrationAndProfileCard)
{
    ChangePlayer("veteran 1");
    constexpr int Trained = 244001;
    OpenOn<CardDetailPresenter>(Trained);
    Press("changeIllustration");
    Press("設為個人資訊成員");
    AwaitText("解除個人資訊成員");

    Await(Player::InitializeAsync());
    EXPECT_EQ(Player::Data->Profile->ProfileCard->Id, Trained);
    EXPECT_EQ(Player::FindCard(Trained)->IllustType, CardIllustType::Normal);
    Press("解除個人資訊成員");
    StepUntil([] { return !Player::Data->Profile->ProfileCard; });
}

struct TwoIllustrations {
    static constexpr int Trained = 244001;

    TwoIllustrations()
    {
        Resources.Publish({{"ondemand/card_chara/card_chara_000244001_0.jpg", LocalResources::Png(2, 2)},
                           {"ondemand/card_chara/card_chara_000244001_1.jpg", LocalResources::Png(4, 2)}});
    }

    TestResources Resources;
};

class IllustrationTest : protected TwoIllustrations, public CardScreenTest {
protected:
    IllustrationTest() : CardScreenTest({.Resources = Resources.Folder()}) {}
};

TEST_F(IllustrationTest, EnlargingAnIllustrationThatStillLoadsDoesNotShowTheOldOne)
{
    ChangePlayer("veteran 1");
    OpenOn<CardDetailPresenter>(Trained);
    const auto hasPicture = [] { return Named("illustration")->Get<TextureImage>()->GetTexture() != nullptr; };
    StepUntil(hasPicture);
    _server.Command("file 000244001_0 slow 20");
    Press("changeIllustration");
    Press("expandIllustration");
    const auto enlarged = FindFirst<CardIllustExpandView>()->GetNode()->Find<TextureImage>();
    EXPECT_EQ(enlarged->GetTexture(), nullptr);
    StepUntil(hasPicture, 30);
    Tap(Named("illustration"));
    EXPECT_EQ(enlarged->GetTexture()->Width(), 2);
}

TEST_F(CardDetailTest, TheAffectionTabTellsHowToGetRewardsAndUnlockTheEpisode)
{
    Player::FindCard(Loko)->Affection = 60;
    OpenOn<CardDetailPresenter>(Loko);
    Press("親密度");
    EXPECT_EQ(TextsOf("affection").at(0), "60");
    EXPECT_THAT(TextOf("affectionRewards"), HasSubstr("每達成"));
    Press("episode");
    Acknowledge("以上將解放", "關閉");
}

TEST_F(CardDetailTest, IfARewardForAffectionIsACardItsIconIsShown)
{
    EditTable<CardAffectionRewardMaster>([](auto& rows) {
        rows.front().Category = RewardCategory::Card;
        rows.front().RewardId = Amo;
    });
    OpenOn<CardDetailPresenter>(Loko);
    Press("親密度");
    const Ref<CardIcon> icon = Named("affectionRewards")->Find<CardIcon>();
    ASSERT_TRUE(icon && icon->GetNode()->IsActiveInTree());
    EXPECT_EQ(icon->Card()->Id, Amo);
}

TEST_F(CardDetailTest, TheBackKeyShrinksAnEnlargedIllustration)
{
    using enum CardIllustExpandView::State;
    OpenOn<CardDetailPresenter>(Loko);
    Owner listener;
    std::vector<CardIllustExpandView::State> states;
    FindFirst<CardIllustExpandView>()->OnStateChanged().Subscribe(&listener,
                                                                  [&](auto state) { states.push_back(state); });
    Named("illustration")->Get<TextureImage>()->SetTexture(std::make_shared<RenderTexture>(64, 90));

    PressAll({"expandIllustration", "expandFurther", "shrink", "expandIllustration"});
    PressBackKey();
    Settle();
    EXPECT_THAT(states, testing::ElementsAre(Small, Fit, Expand, Small, Fit, Small));
    GoBackTo("Home");
}

TEST_F(CardDetailTest, AMovingPictureStaysLoadedWhileAnyViewStillShowsIt)
{
    const auto premium = [](int id) { return *Card::CreatePerfectCard(id, CardIllustType::MaxLimitBreak); };
    std::optional<CardIllustSource> first(std::in_place), second(std::in_place);
    first->LoadAsync(premium(Loko)).Forget();
    second->LoadAsync(premium(Loko)).Forget();
    const Ref<PremiumCard> scene = FindFirst<PremiumCard>();

    first->Rest();
    first.reset();
    EXPECT_TRUE(scene && scene->GetNode()->IsActive());
    second->LoadAsync(premium(LokoAgain)).Forget();
    EXPECT_FALSE(scene);
    EXPECT_EQ(FindFirst<PremiumCard>()->GetNode()->Name(), "117001");
}

TEST_F(CardDetailTest, APremiumCardShowsAMovingSceneInsteadOfAPicture)
{
    TestModels::Install();
    CardIllustSource source;
    EXPECT_TRUE(Await(source.LoadAsync(*Card::CreatePerfectCard(Loko, CardIllustType::MaxLimitBreak))));
    const Ref<Node> scene = FindFirst<PremiumCard>()->GetNode();
    EXPECT_NO_THROW(scene->Find<Puppet>()->Actor());
    EXPECT_FALSE(scene->Find<TextureImage>());
}

} // namespace
