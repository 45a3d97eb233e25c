#include "server/players/NewPlayer.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/club/ClubItemMaster.h"
#include "server/calls/Call.h"
#include "server/players/Ledger.h"
#include "server/store/Migrations.h"
#include "server/system/ServerContent.h"
#include "shared/Player.h"

namespace Server {

using namespace Shared::Objects;

namespace {

TutorialPhase phaseOfNewPlayers = TutorialPhase::Start;

// The id of a player's first deck, and of the first club deck. The ids of further decks count up from this one. The
// tutorial plays with the first deck.
constexpr int FirstDeckId = 1;

struct NewPlayerContent {
    static constexpr const char* FileName = "NewPlayer.json";

    std::string Nickname;
    std::string Comment;
    std::vector<int> Cards;
    int ClubItemGroupId = 0;
    std::vector<int> EmptyClubSpots;
    std::vector<int> Honors;
    std::vector<Reward> Rewards;
    std::string DeckName;
    std::string ClubDeckName;
    std::string MusicFavoriteDeckName;

    static const RecordTable<NewPlayerContent>& Describe()
    {
        static const RecordTable<NewPlayerContent> table{
            "NewPlayerContent",
            {"Nickname", &NewPlayerContent::Nickname},
            {"Comment", &NewPlayerContent::Comment},
            {"Cards", &NewPlayerContent::Cards},
            {"ClubItemGroupId", &NewPlayerContent::ClubItemGroupId},
            {"EmptyClubSpots", &NewPlayerContent::EmptyClubSpots},
            {"Honors", &NewPlayerContent::Honors},
            {"Rewards", &NewPlayerContent::Rewards},
            {"DeckName", &NewPlayerContent::DeckName},
            {"ClubDeckName", &NewPlayerContent::ClubDeckName},
            {"MusicFavoriteDeckName", &NewPlayerContent::MusicFavoriteDeckName},
        };
        return table;
    }
};

void SetUpDecks(Ledger& ledger, const NewPlayerContent& content)
{
    for (const int cardId : content.Cards)
        ledger.Grant({RewardCategory::Card, cardId, 1});

    auto& user = *Player::Data;
    for (int id = FirstDeckId; id < FirstDeckId + Deck::MaxDeckCount; ++id)
        user.UserDecks[id] = {id, Format(content.DeckName, id), std::vector<int>(Deck::MainCardInDeckCount)};
    user.MainDeckId = FirstDeckId;
    for (int slot = 0; slot < Deck::MainCardInDeckCount; ++slot)
        user.UserDecks.at(FirstDeckId).CardIds[slot] = content.Cards.at(slot);
    user.Profile->ProfileCard = user.Inventory.Cards.at(content.Cards.front());
}

void SetUpClub(Ledger& ledger, const NewPlayerContent& content)
{
    OrderedMap<int, int> placed;
    for (const ClubItemMaster* item : ClubItemMaster::GetList()) {
        if (item->GroupId != content.ClubItemGroupId)
            continue;
        ledger.Grant({RewardCategory::ClubItem, item->Id, 1});
        // An item may fit several spots: a disk, for example, fits both turntables.
        for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList())
            if (spot->CanSet(item->Spot()) && std::ranges::count(content.EmptyClubSpots, spot->Id) == 0)
                placed.try_emplace(spot->Id, item->Id);
    }

    auto& user = *Player::Data;
    for (int id = FirstDeckId; id < FirstDeckId + ClubDeck::MaxDeckCount; ++id)
        user.ClubDecks[id] = {id, Format(content.ClubDeckName, id), placed};
    user.ClubVisualDeckId = user.ClubEffectDeckId = FirstDeckId;
}

} // namespace

void SetPhaseOfNewPlayers(TutorialPhase phase)
{
    phaseOfNewPlayers = phase;
}

void SetUpNewPlayer(Call& call, const std::string& playerId)
{
    const auto& content = ServerContent<NewPlayerContent>();
    auto& user = *Player::Data;
    user.Profile = std::make_shared<UserProfile>(UserProfile{
        .Id = call.UserId(),
        .PlayerId = playerId,
        .Nickname = content.Nickname,
        .Level = {.Value = 1},
        .Honors = content.Honors,
        .Comment = content.Comment,
        .HighScoreRating = 0,
        .LastLoginAt = call.Now(),
    });
    user.Voltage = {call.Now(), Voltage::MaxCount};
    user.TutorialPhase = phaseOfNewPlayers;
    for (int id = 0; id < MusicFavoriteDeck::MaxDeckCount; ++id)
        user.MusicFavoriteDecks[id] = {.DeckId = id, .Name = Format(content.MusicFavoriteDeckName, id + 1)};
    LiveSE::AddDefaultSEToEmptyLiveSEs(user.LiveSEs);

    Ledger ledger(call);
    SetUpDecks(ledger, content);
    SetUpClub(ledger, content);
    for (const int honorId : content.Honors)
        ledger.Grant({RewardCategory::Honor, honorId, 1});
    for (const Reward& reward : content.Rewards)
        ledger.Grant(reward);
    CompleteAccount(call);
}

} // namespace Server
