#include "app/links/CustomHrefCommand.h"
#include "app/links/GoHome.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/scene/Scenes.h"
#include "features/music/shop/MusicShopListCell.h"
#include "features/music/shop/MusicShopPresenter.h"
#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IMusicService.h"
#include "shared/resources/SongKeys.h"

namespace {

using namespace Shared::Services;
using testing::Contains;
using testing::StartsWith;

class MusicShopTest : public ScreenTest {
protected:
    // The first song that the shop lists. It is a cover, because the shop opens on the tab with the covers.
    static const MusicMaster* Song()
    {
        return MusicMaster::First([](const MusicMaster* music) { return music->Category == MusicCategory::Cover; });
    }

    static void OpenSong()
    {
        Open("MusicShop");
        Tap(Labelled(Song()->UnitName()));
        AwaitText("樂曲詳細");
        Settle();
    }

    // Opens the popup that asks whether to buy a gift for the first friend. The command "veteran" gives the player
    // friends and medals.
    void OfferGiftToFirstFriend()
    {
        ChangePlayer("veteran 1");
        OpenSong();
        Press("贈送禮物");
        Press("確認");
        AwaitText("禮物購買確認");
        Settle();
    }

    static int FriendsWithSong()
    {
        const auto friends = Await(ApiClient::Create<IFriendService>().GetFriendListAsync(Song()->Id));
        return std::ranges::count(friends, true, &Shared::Objects::FriendProfile::MusicOwned);
    }
};

TEST_F(MusicShopTest, TappingAWithdrawnSongShowsAnExplanation)
{
    Open("MusicShop");
    const MusicMaster* song = Song();
    EditTable<MusicMaster>(
        [song](auto& songs) { std::erase_if(songs, [song](auto& row) { return row.Id == song->Id; }); });
    Tap(Labelled(song->UnitName()));
    Acknowledge("開放期間已結束");
}

TEST_F(MusicShopTest, BuyingASongCostsOneMedal)
{
    OpenSong();
    EXPECT_FALSE(Labelled("購買")->FindAbove<Button>()->IsInteractable());
    EXPECT_TRUE(Shows("購買需要「翻唱唱片」"));
    Acknowledge("樂曲詳細", "關閉");
    ChangePlayer("give 1 Stock 701 2");
    ChangePlayer("give 1 Stock 702 1");
    LeaveAndComeBack();
    EXPECT_THAT(TextsOf("medals"), Contains("3"));

    Press("未入手");
    ExpectToPay({{702, Labelled(Song()->UnitName())->FindAbove<MusicShopListCell>()}}, [] {
        Tap(Labelled(Song()->UnitName()));
        Press("購買");
        Acknowledge("※翻唱唱片（自用）會優先消耗", "是");
        Acknowledge("已購買！", "關閉");
    });
    EXPECT_FALSE(Shows(Song()->Name) || Shows("樂曲詳細"));
    EXPECT_THAT(TextsOf("medals"), Contains("2"));
    EXPECT_TRUE(Player::IsOwnedMusic(Song()));
}

TEST_F(MusicShopTest, RepeatedPressesDuringASlowPurchaseBuyOnlyOnce)
{
    ChangePlayer("give 1 Stock 701 3");
    Open("MusicShop");
    _server.Command("delay GetMusicInfoAsync 4");
    Tap(Labelled(Song()->UnitName()));
    Press("購買");
    Acknowledge("購買", "是");
    for (const char* text : {"購買", "是"}) {
        StepSeconds(0.5f);
        if (const Ref<Node> button = Labelled(text))
            Tap(button);
    }
    AwaitText("已購買！");
    StepSeconds(1);
    EXPECT_EQ(std::ranges::count(_server.TakeCalls(), "IMusicService/PurchaseMusicAsync"), 1);
}

TEST_F(MusicShopTest, TheWishListKeepsSongsAndExplainsItsLimit)
{
    Open("MusicShop");
    _server.Command("fail IMusicService/SetMusicWishlistAsync 123");
    Press("wish");
    Acknowledge("願望清單登錄數量已達上限。");
    EXPECT_FALSE(Named("wished"));

    Press("wish");
    Press("preview");
    StepUntil([] { return bool(Named("stopPreview")); });
    LeaveAndComeBack();
    Press("願望清單");
    EXPECT_TRUE(Named("wished") && !Named("stopPreview"));
    EXPECT_EQ(FindEverywhere<MusicShopListCell>().size(), 1u);
}

TEST_F(MusicShopTest, HomePlaysItsOwnMusicAfterTheShop)
{
    for (const char* music : {"bgm/bgm_0001", "bgm/bgm_0002"})
        TestSounds::InstallSheet(music, {{.LengthMs = Cue::Endless}});
    TestSounds::InstallSheet(Song()->MusicFileName(), {{.Id = 1, .LengthMs = Cue::Endless}},
                             SongKeys::InfoOf(Song()->Id).GetKey());
    const auto music = [] { return SoundPlayer::BGM().CurrentCue().SheetName; };
    for (const bool listens : {false, true}) {
        Open("MusicShop");
        if (listens) {
            Press("preview");
            StepUntil([&] { return music() == Song()->MusicFileName(); });
        }
        Await(GoHomeAsync());
        EXPECT_EQ(music(), "bgm/bgm_0002") << listens;
    }
}

// The next screen starts its music while the shop is still closing, and the shop must not stop it.
TEST_F(MusicShopTest, LeavingDoesNotStopTheNextScreensMusic)
{
    TestSounds::InstallSheet("bgm/bgm_0001", {{.LengthMs = Cue::Endless}});
    for (const MusicMaster* song : MusicMaster::GetList())
        TestSounds::InstallSheet(song->MusicFileName(), {{.Id = 1, .LengthMs = Cue::Endless}},
                                 SongKeys::InfoOf(song->Id).GetKey());
    for (const char* screen : {"QuestMap", "MusicShop", "QuestMap"})
        Open(screen);
    EXPECT_THAT(SoundPlayer::BGM().CurrentCue().SheetName, StartsWith("music/"));
}

TEST_F(MusicShopTest, ThePreviewStopsWhenTheTitleScreenOpens)
{
    TestSounds::InstallSheet("bgm/bgm_0001", {{.LengthMs = Cue::Endless}});
    TestSounds::InstallSheet(Song()->MusicFileName(), {{.Id = 1, .LengthMs = Cue::Endless}},
                             SongKeys::InfoOf(Song()->Id).GetKey());
    Open("MusicShop");
    Press("preview");
    StepUntil([] { return SoundPlayer::BGM().CurrentCue().SheetName == Song()->MusicFileName(); });
    SceneManager::LoadSceneAsync("Title").Forget();
    StepUntil([] { return SceneManager::CurrentSceneName() == "Title"; });
    EXPECT_EQ(SoundPlayer::BGM().GetStatus(), AudioPlayerStatus::Stop);
}

TEST_F(MusicShopTest, AFriendCanReceiveASongOnlyOnce)
{
    OfferGiftToFirstFriend();
    const int medals = Player::GetStockNum(701);
    Press("openStamps");
    Press("stampButton");
    EXPECT_FALSE(Shows("從右邊選貼圖"));
    Press("是");
    AwaitText("禮物贈送中");
    Acknowledge("的禮物已經送出！");
    EXPECT_EQ(Player::GetStockNum(701), medals - 1);
    EXPECT_EQ(FriendsWithSong(), 1);

    Settle();
    Tap(Labelled(Song()->UnitName()));
    Press("贈送禮物");
    AwaitText("已入手");
}

TEST_F(MusicShopTest, TheSendingMessageClosesIfTheServerRefusesTheGift)
{
    OfferGiftToFirstFriend();
    _server.Command("fail IMusicService/PresentMusicAsync 124");
    Press("是");
    AwaitText("禮物贈送中");
    StepUntil([] { return !Shows("禮物贈送中"); });
    Acknowledge("現在不是開放期間。");

    Settle();
    Tap(Labelled(Song()->UnitName()));
    Press("贈送禮物");
    Press("確認");
    _server.Command("fail IMusicService/PresentMusicAsync 206");
    Press("是");
    Acknowledge("禮物購買已取消。");
    EXPECT_FALSE(Shows("禮物贈送中"));
    EXPECT_EQ(FriendsWithSong(), 0);
    ExpectServerAgrees();
}

TEST_F(MusicShopTest, OnlyFriendsWhoOwnTheSongAreMarked)
{
    ChangePlayer("veteran 1");
    const std::int64_t friendId = Await(ApiClient::Create<IFriendService>().GetFriendListAsync(0)).at(0).Profile->Id;
    Open<MusicShopPresenter>([friendId](auto shop) { return shop->InitializeAsync(friendId); });
    for (const auto& [code, message, isOwned] :
         {std::tuple(124, "現在不是開放期間。", false), {206, "禮物購買已取消。", true}}) {
        Tap(Labelled(Song()->UnitName()));
        Press("贈送禮物");
        AwaitText("禮物購買確認");
        _server.Command(fmt::format("fail IMusicService/PresentMusicAsync {}", code));
        Press("是");
        Acknowledge(message);
        Settle();
        EXPECT_EQ(bool(Named("owned")), isOwned) << code;
    }
}

TEST_F(MusicShopTest, ASongReceivedAsAGiftCannotBeBought)
{
    ChangePlayer("give 1 Stock 701 1");
    OpenSong();
    _server.Command(fmt::format("song 1 {} 1 1", Song()->Id));
    Press("購買");
    Press("是");
    Acknowledge("已經有人送給你了", "收取");
    Acknowledge("送來了樂曲");
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Home");
    EXPECT_TRUE(Player::IsOwnedMusic(Song()));
    EXPECT_EQ(Player::GetStockNum(701), 1);
}

TEST_F(MusicShopTest, SeveralSongGiftsShareOneNotice)
{
    const auto songs = MusicMaster::Where([](const MusicMaster* music) { return music->IsValidTerm(); });
    for (int index = 0; index < 5; ++index)
        _server.Command(fmt::format("song 1 {}", songs.at(index)->Id));
    Open("Home");
    Acknowledge("樂曲來了");
    Settle();
    EXPECT_FALSE(Shows("送來了樂曲"));

    _server.Command(fmt::format("song 1 {}", songs.at(5)->Id));
    LeaveAndComeBack();
    Acknowledge("送來了樂曲");
    CustomHrefCommand::Execute("popup:MusicPresentPopup");
    AwaitText("樂曲收取紀錄");
    Settle();
    EXPECT_GT(CenterOf(Labelled(songs[5]->Name)).y, CenterOf(Labelled(songs[0]->Name)).y);
}

} // namespace
