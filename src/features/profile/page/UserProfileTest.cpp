#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "engine/graphics/world/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Clipboard.h"
#include "engine/services/standins/SharePanel.h"
#include "features/profile/figures/ClearCountView.h"
#include "features/profile/page/UserProfilePresenter.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IUserService.h"
#include "ui/cards/CardIcon.h"
#include "ui/input/InputField.h"

namespace {

using Shared::Objects::FriendStatus;
using Shared::Services::IFriendService;
using Shared::Services::IUserService;
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

class UserProfileTest : public ScreenTest {
protected:
    static void OpenResident(int number)
    {
        Open<UserProfilePresenter>([number](auto screen) { return screen->InitializeAsync(1'000'000'000 + number); });
    }

    static void Edit(std::string_view field, std::string text)
    {
        Fill(Named(field), std::move(text));
        PressKey(Key::Enter);
    }
};

TEST_F(UserProfileTest, ARefusedNicknameIsReplacedByTheOldName)
{
    Open("UserProfile");
    Edit("comment", "<size=99>晚安");
    StepUntil([] { return Player::Data->Profile->Comment == "<size=99>晚安"; });
    Settle();

    const std::string name = Player::Data->Profile->Nickname;
    _server.Command("fail EditNicknameAsync 203");
    Edit("nickname", "別的名字");
    Acknowledge("包含不能使用的文字。");
    StepUntil([&] { return Named("nickname")->Get<InputField>()->Text() == name; });
    EXPECT_EQ(Await(ApiClient::Create<IUserService>().GetFullUserInfoAsync())->Profile->Comment, "<size=99>晚安");
}

TEST_F(UserProfileTest, ACommentTypedWhileTheNicknameIsBeingSavedIsKept)
{
    Open("UserProfile");
    _server.Command("delay EditNicknameAsync 1");
    Tap(Named("nickname"));
    TypeText("一");
    FingerDown(CenterOf(Named("comment")));
    Step(5);
    FingerUp(CenterOf(Named("comment")));
    PressKey({.key = Key{'a'}, .control = true});
    TypeText("二三");
    PressKey(Key::Backspace);
    StepSeconds(2);
    PressKey(Key::Enter);
    Settle();
    EXPECT_EQ(Player::Data->Profile->Comment, "二");
}

TEST_F(UserProfileTest, LeavingThePageWithAForbiddenNicknameShowsAMessage)
{
    Open("UserProfile");
    _server.Command("fail EditNicknameAsync 203");
    Tap(Named("nickname"));
    TypeText("一");
    const Vector2 back = CenterOf(FindFirst<BackButtonModule>()->GetNode()->Find<Button>());
    FingerDown(back);
    StepSeconds(0.2f);
    FingerUp(back);
    Rest(1);
    Acknowledge("包含不能使用的文字。");
}

TEST_F(UserProfileTest, PrivacySwitchesAreSavedOnTheServer)
{
    const auto service = ApiClient::Create<IUserService>();
    Await(service.SetProfileConfigsAsync({ProfileAccessType::DJBoothComment}));
    Open("UserProfile");
    _server.Command("fail GetProfileConfigsAsync 201");
    Press("公開設定");
    Acknowledge("無法找到指定的玩家。");
    ExpectError("201");
    Press("公開設定");
    AwaitText("拒絕");
    Press("switch"); // the last switch, which is for FriendRanking
    EXPECT_THAT(Await(service.GetProfileConfigsAsync()),
                ElementsAre(ProfileAccessType::DJBoothComment, ProfileAccessType::FriendRanking));
    PressBackKey();
    Settle();

    Press("公開設定");
    AwaitText("拒絕");
    _server.Command("fail SetProfileConfigsAsync 201");
    Press("關閉");
    Acknowledge("無法找到指定的玩家。");
    ExpectError("201");
}

TEST_F(UserProfileTest, ASharedPictureOmitsPrivateInformation)
{
    using enum ProfileAccessType;
    const std::string id = *Player::Data->Profile->PlayerId;
    Await(ApiClient::Create<IUserService>().SetProfileConfigsAsync(
        {MainUnitPower, ClearMusicCount, FullComboMusicCount, HighscoreRating, PlayerId}));
    Open("UserProfile");
    std::string picture;
    const auto camera = Make<Camera>();
    camera->OnDrawn.Add(camera.Get(), [&] { picture = TextOf("UserProfilePresenter"); });
    const auto share = [&] {
        const std::string shown = TextOf("UserProfilePresenter");
        Press("share");
        StepUntil([] { return bool(FindFirst<SharePanel>()); });
        EXPECT_EQ(TextOf("UserProfilePresenter"), shown);
        EXPECT_THAT(shown, AllOf(HasSubstr(id), Not(HasSubstr("不公開"))));
        PressBackKey();
    };

    share();
    EXPECT_THAT(picture, AllOf(HasSubstr("評級 不公開 Player ID 不公開"), HasSubstr("通關 不公開 Full Combo 不公開"),
                               Not(HasSubstr(id))));
    Press("nextPage");
    share();
    EXPECT_THAT(picture, HasSubstr("主要組合 不公開"));
}

TEST_F(UserProfileTest, AnotherPlayersPageHidesPrivateInformation)
{
    OpenResident(9);
    EXPECT_EQ(TextOf("playerId"), "不公開");
    EXPECT_FALSE(Named("copy")->Get<Button>()->IsInteractable());
    EXPECT_FALSE(Shows("公開設定"));
    Press("ratingInfo");
    Acknowledge("的評級", "關閉");

    OpenResident(18);
    Press("copy");
    Acknowledge("已複製。");
    EXPECT_EQ(Clipboard::Get().Text(), "000000018");
    Press("nextPage");
    EXPECT_EQ(TextOf("deck"), "主要組合 不公開");
    EXPECT_FALSE(Named("nextPage")->Get<Button>()->IsInteractable());
}

TEST_F(UserProfileTest, AnUnknownCardIsLeftOutOfThePage)
{
    const auto shownCard = [] { return Current<UserProfilePresenter>()->GetNode()->Find<CardIcon>()->Card(); };
    OpenResident(1);
    const int newCard = shownCard()->Id;
    EditTable<CardMaster>(
        [newCard](auto& cards) { std::erase_if(cards, [=](const CardMaster& card) { return card.Id == newCard; }); });
    EditTable<ClubItemMaster>([](auto& items) { items.clear(); });
    OpenResident(1);
    EXPECT_FALSE(shownCard());
}

TEST_F(UserProfileTest, AnsweringAFriendRequestLowersTheMenuBadge)
{
    ChangePlayer("veteran 1");
    const auto others = Await(ApiClient::Create<IFriendService>().GetFriendListAsync(0));
    const auto asking = std::ranges::find(others, FriendStatus::Pending, &Shared::Objects::FriendProfile::Status);
    ASSERT_NE(asking, others.end());
    Open("Home");
    const auto onMenu = [] { return TextsOf(FindFirst<MenuButtonModule>()->GetNode()); };
    EXPECT_THAT(onMenu(), ElementsAre("2"));
    Open<UserProfilePresenter>([id = asking->Profile->Id](auto screen) { return screen->InitializeAsync(id); });
    Press("同意");
    Acknowledge("同意好友申請。");
    Acknowledge("好友申請已同意。");
    Settle();
    EXPECT_THAT(onMenu(), ElementsAre("1"));
}

TEST_F(UserProfileTest, AnAssistedFullComboCountsAsAFullCombo)
{
    using namespace Shared::Objects;
    const auto hard =
        ChartMaster::Where([](const ChartMaster* chart) { return chart->Difficulty == ChartDifficulty::Hard; });
    for (std::size_t index = 0; const auto rank : {ClearRank::NotClear, ClearRank::Normal, ClearRank::AssistFullCombo})
        Player::Data->ChartClearInfos.insert_or_assign(hard.at(index++)->Id,
                                                       std::make_shared<ClearInfo>(ClearInfo{.ClearRank = rank}));
    Open("UserProfile");
    EXPECT_EQ(TextOf("clears"), "通關 EASY 0 NORMAL 0 HARD 2 EXPERT 0");
    EXPECT_EQ(TextOf("fullCombos"), "Full Combo EASY 0 NORMAL 0 HARD 1 EXPERT 0");
    Press("clearDetail");
    AwaitText("Clear樂曲數");
    EXPECT_THAT(TextOf("byRank"),
                HasSubstr("已通關 EASY 0 NORMAL 0 HARD 1 EXPERT 0 Full Combo EASY 0 NORMAL 0 HARD 1"));
    Press("關閉");

    Press("rankDetail");
    Acknowledge("好友上限", "關閉");

    const auto counts = FindFirst<ClearCountView>();
    counts->SetData(Player::Data->ChartClearInfos, {ProfileAccessType::ClearMusicCount});
    EXPECT_EQ(TextOf("clears"), "通關 不公開");
    EXPECT_EQ(TextOf("fullCombos"), "Full Combo EASY 0 NORMAL 0 HARD 1 EXPERT 0");
    counts->SetData(Player::Data->ChartClearInfos, {ProfileAccessType::FullComboMusicCount});
    EXPECT_EQ(TextOf("clears"), "通關 EASY 0 NORMAL 0 HARD 2 EXPERT 0");
    EXPECT_EQ(TextOf("fullCombos"), "Full Combo 不公開");
}

} // namespace
