#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/api/ICardService.h"
#include "shared/api/IClubService.h"
#include "shared/api/IMusicService.h"
#include "shared/api/IUserService.h"
#include "shared/resources/testing/TestResources.h"

using namespace Shared::Services;

namespace {

struct ChangingTables {
    TestResources Resources;
};

// An account that has been played for a long time, and an update of the game that withdraws things that the account
// uses: a card, a club item, a song and so on.
class OldAccountTest : protected ChangingTables, public ScreenTest {
protected:
    static constexpr int Card = 119001, ClubItem = 2911, Battery = 599, Honor = 99, Stamp = 99, Song = 149999;

    OldAccountTest() : ScreenTest({.Resources = Resources.Folder()})
    {
        ChangePlayer("veteran 1");
        Add<CardMaster>(114001, Card);
        Add<ClubItemMaster>(2011, ClubItem);
        Add<StockMaster>(501, Battery);
        Add<HonorMaster>(1, Honor);
        Add<StampMaster>(1, Stamp);
        Add<MusicMaster>(140001, Song);
        Resources.Publish(_with);

        for (const char* thing :
             {"Card 119001", "ClubItem 2911", "Stock 599 3", "Honor 99", "Stamp 99", "Music 149999"})
            _server.Command(fmt::format("give 1 {}", thing));
        ChangePlayer("present 1 Stock 599 1");

        auto deck = Player::Data->MainDeck();
        deck.CardIds.at(0) = Card;
        auto stage = Player::Data->ClubDecks.at(Player::Data->ClubVisualDeckId);
        stage.ItemIds.insert_or_assign(ClubItemSpotMaster::BackgroundId, ClubItem);
        Await(ApiClient::Create<ICardService>().ModifyDeckContentAsync(deck));
        Await(ApiClient::Create<ICardService>().SetMainCardAsync(Card));
        Await(ApiClient::Create<IClubService>().ModifyDeckContentAsync(stage));
        Await(ApiClient::Create<IUserService>().ChangeHonorAsync({Honor}));
        Await(ApiClient::Create<IUserService>().EditFavoriteStampsAsync({Stamp}));
        Await(ApiClient::Create<IMusicService>().SetMusicFavoriteStatusAsync(Song, {true, false, false, false}));
        Await(Player::InitializeAsync());
    }

    // Prepares two versions of the table of `Row`. The version in `_with` has an additional row with the id `copyId`, a
    // copy of the row `id`. The version in `_without` does not have it.
    template <class Row> void Add(int id, int copyId)
    {
        std::vector<const void*> rows;
        for (const Row* row : Row::GetList())
            rows.push_back(row);
        const auto& table = Row::UntypedTable();
        const std::string path = Orvel::AssetManagement::MasterLoader::PathOf(table.Name());
        _without[path] = table.Write(rows);
        Row copy = *Row::Get(id);
        copy.Id = copyId;
        rows.push_back(&copy);
        _with[path] = table.Write(rows);
    }

    std::map<std::string, std::optional<Bytes>> _with, _without;
};

TEST_F(OldAccountTest, AllMainScreensOpenWhenAnUpdateRemovesItemsThePlayerOwns)
{
    const std::vector<int> deck = Player::Data->MainDeck().CardIds;
    ASSERT_EQ(deck.at(0), Card);

    // Publishes the update while the game is running. The game learns of it from the reply to its next call.
    Open("CardList");
    Resources.Publish(_without);
    for (const char* screen :
         {"Home", "CardList", "DeckEdit", "CharacterAlbum", "UserProfile", "Honor", "StampFavorite", "ClubCustomize",
          "StockList", "GachaTop", "SingleMusicSelect", "MissionTop"}) {
        SCOPED_TRACE(screen);
        Open(screen);
        Rest();
    }
    EXPECT_FALSE(Player::FindCard(Card) || Player::FindClubItem(ClubItem));
    EXPECT_TRUE(Player::Data->MainDeck().IsFilledMainCards());
    ExpectServerAgrees();

    Resources.Publish(_with);
    Await(Player::InitializeAsync());
    EXPECT_EQ(Player::Data->MainDeck().CardIds, deck);
    EXPECT_EQ(Player::Data->Profile->ProfileCard->Id, Card);
    EXPECT_THAT(Player::Data->GetClub().Items.at(ClubItemSpotMaster::BackgroundId)->Id, ClubItem);
    EXPECT_EQ(Player::GetStockNum(Battery), 3);
    EXPECT_THAT(Player::Data->Profile->Honors, testing::ElementsAre(Honor));
    EXPECT_THAT(Player::Data->FavoriteStamps, testing::ElementsAre(Stamp));
    EXPECT_TRUE(Player::IsFavorite(Song));
}

} // namespace
