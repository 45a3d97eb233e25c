#include "server/players/Veteran.h"

#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "master/characters/ExpMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/items/StockMaster.h"
#include "server/GameServer.h"
#include "server/players/Growth.h"
#include "server/players/Ledger.h"
#include "server/players/MadeUpPast.h"
#include "server/system/ServerContent.h"
#include "shared/Player.h"

namespace Server {

using namespace Shared::Objects;

namespace {

struct VeteranContent {
    static constexpr const char* FileName = "Veteran.json";

    int Level = 1;
    int UnitLevel = 1;
    std::vector<int> Deck;
    float DeckGrowth = 0;
    std::vector<int> MissingCards;
    float Reach = 0;
    std::vector<int> ClubItemGroupIds;
    int ClubItemLevel = 1;
    int EachItem = 0;
    std::vector<Reward> Rewards;

    static const RecordTable<VeteranContent>& Describe()
    {
        static const RecordTable<VeteranContent> table{
            "VeteranContent",
            {"Level", &VeteranContent::Level},
            {"UnitLevel", &VeteranContent::UnitLevel},
            {"Deck", &VeteranContent::Deck},
            {"DeckGrowth", &VeteranContent::DeckGrowth},
            {"MissingCards", &VeteranContent::MissingCards},
            {"Reach", &VeteranContent::Reach},
            {"ClubItemGroupIds", &VeteranContent::ClubItemGroupIds},
            {"ClubItemLevel", &VeteranContent::ClubItemLevel},
            {"EachItem", &VeteranContent::EachItem},
            {"Rewards", &VeteranContent::Rewards},
        };
        return table;
    }
};

// Gives the caller cards in all states of growth, so that lists have something to sort, and each way of training has a
// card to work on.
void CollectCards(Call& call, const VeteranContent& content)
{
    constexpr float Growths[] = {0, 0.25f, 0.5f, 1, 0.75f};
    constexpr int AffectionStep = 25;
    std::size_t count = 0;
    for (const CardMaster* card : CardMaster::GetList()) {
        if (std::ranges::count(content.MissingCards, card->Id) > 0 || card->StartDate > call.Now())
            continue;
        MakeUpCard(call, card->Id, Growths[count++ % std::size(Growths)]);
        Card& owned = *Player::Data->Inventory.Cards.at(card->Id);
        owned.AcquisitionDate = call.Now().AddDays(-static_cast<int>(count));
        owned.Affection = owned.Level.Value / 10 * AffectionStep;
        if (count % 3 == 0)
            Ledger(call).Grant({RewardCategory::DuplicateCard, card->Id, 1});
    }
    for (const int cardId : content.Deck)
        MakeUpCard(call, cardId, content.DeckGrowth);
    MakeUpMainDeck(content.Deck);
}

void CollectItems(Call& call, const VeteranContent& content)
{
    Ledger ledger(call);
    for (const StockMaster* stock : StockMaster::GetList())
        if (stock->Category != StockCategory::Random && stock->IsValidTerm())
            ledger.GrantStock(stock->Id, std::min(content.EachItem, stock->MaxAmount - Player::GetStockNum(stock->Id)));
    for (const Reward& reward : content.Rewards)
        ledger.Grant(reward);
}

// Marks the first two chapters in each season of a band's story, and all episodes of the tutorial, as read. The last
// four digits of an episode's id are the number of its chapter, although the names of the constants suggest something
// else.
void ReadStories(Call& call)
{
    constexpr int ReadOfEachChapter = 2;
    constexpr int NumbersInChapter = 10'000;
    for (const EpisodeMaster* episode : EpisodeMaster::GetList()) {
        const bool isEarly =
            episode->Category == EpisodeCategory::Unit && episode->Id % NumbersInChapter <= ReadOfEachChapter;
        if (!isEarly && episode->Category != EpisodeCategory::Tutorial)
            continue;
        std::erase_if(Player::Data->Episodes, [&](const Episode& known) { return known.Master() == episode; });
        Player::Data->Episodes.push_back({episode->Category, episode->Id, EpisodeStatus::ReadCompleted});
        Ledger(call).Grant(episode->Rewards());
    }
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS veterans (user INTEGER PRIMARY KEY)");
});

} // namespace

void MakeVeteran(Call& call)
{
    if (call.Store().Run("INSERT OR IGNORE INTO veterans VALUES (?)", {call.UserId()}) == 0)
        return;

    const auto& content = ServerContent<VeteranContent>();
    Player::Data->TutorialPhase = TutorialPhase::None;
    MakeUpLevel(content.Level);
    for (const int unitId : Player::Data->UnitLevels.Keys())
        AddUnitExp(unitId, UnitExpMaster::Get(content.UnitLevel)->TotalExp);
    CollectCards(call, content);
    CollectItems(call, content);
    for (const int itemGroupId : content.ClubItemGroupIds)
        MakeUpClub(call, itemGroupId, content.ClubItemLevel);
    MakeUpResults(content.Reach, call.UserId());
    ReadStories(call);

    for (const auto& share : call.Server().Handlers().VeteranShares)
        share(call);
}

} // namespace Server
