#include "shared/Player.h"

#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "master/items/StockMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/music/ChartMaster.h"
#include "master/profile/ProfileMasters.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/logic/LiveCalculator.h"

using namespace Shared::Objects;
using Shared::Logic::DeckParameterDetail;
using Shared::Logic::LiveCalculator;

std::shared_ptr<Shared::Services::UserResponse> Player::Data;
std::optional<Date> Player::LivePassExpireAt;

namespace {

int SumOverCardsOf(int characterId, auto valueOf)
{
    int sum = 0;
    for (const auto& [id, card] : Player::Data->Inventory.Cards) {
        if (card->Master()->CharacterPrimaryKey == characterId)
            sum += std::invoke(valueOf, *card);
    }
    return sum;
}

bool Holds(const MusicFavoriteDeck& deck, int musicId)
{
    return std::ranges::count(deck.MusicIds, musicId) > 0;
}

template <class T> std::shared_ptr<T> FindIn(const OrderedMap<int, std::shared_ptr<T>>& records, int id)
{
    const std::shared_ptr<T>* found = records.Find(id);
    return found ? *found : nullptr;
}

} // namespace

std::shared_ptr<Card> Player::FindCard(int cardId)
{
    return FindIn(Data->Inventory.Cards, cardId);
}

std::shared_ptr<ClubItem> Player::FindClubItem(int itemId)
{
    return FindIn(Data->Inventory.ClubItems, itemId);
}

std::shared_ptr<ClearInfo> Player::FindClearInfo(int chartId)
{
    return FindIn(Data->ChartClearInfos, chartId);
}

int Player::GetStockNum(int stockId)
{
    const int* amount = Data->Inventory.Stocks.Find(stockId);
    return amount ? *amount : 0;
}

int Player::GetFreeDiamondNum()
{
    return GetStockNum(StockMaster::FreeDiamondId);
}

int Player::GetPaidDiamondNum()
{
    return GetStockNum(StockMaster::PaidDiamondId);
}

int Player::GetDiamondNum()
{
    int sum = 0;
    for (const auto& [id, amount] : Data->Inventory.Stocks) {
        const StockMaster* stock = StockMaster::GetOrDefault(id);
        if (stock && stock->Category == StockCategory::Diamond)
            sum += amount;
    }
    return sum;
}

int Player::GetCoinNum()
{
    return GetStockNum(StockMaster::CoinId);
}

int Player::GetSoundShellNum()
{
    return GetStockNum(StockMaster::SoundShellId);
}

int Player::GetMaxDeckSupportCardNum()
{
    return Deck::GetMaxDeckSupportCardNum(Data->Profile->Level.Value);
}

int Player::GetMaxDeckCardNum()
{
    return Deck::GetMaxDeckCardNum(Data->Profile->Level.Value);
}

DeckParameterDetail Player::GetMainDeckParameterDetail(const EventSpecificBonusMaster* bonusMaster,
                                                       const IParameterBonusMaster* otherBonusMaster)
{
    return Data->MainDeck().GetParameterDetail(*Data, bonusMaster, otherBonusMaster);
}

std::shared_ptr<Card> Player::GetProfileDisplayCard()
{
    if (Data->Profile->ProfileCard)
        return Data->Profile->ProfileCard;
    return Data->MainDeckMainCards().at(0);
}

Reward Player::GetCardReward(int cardId)
{
    const std::shared_ptr<Card>* owned = Data->Inventory.Cards.Find(cardId);
    if (!owned)
        return {.Category = RewardCategory::Card, .Id = cardId, .Num = 1};
    const Card& card = **owned;
    const bool hasRoom = card.StackCount + card.DuplicateCardCount() < card.Master()->MaxStackCount();
    return {.Category = RewardCategory::DuplicateCard, .Id = cardId, .Num = hasRoom ? 1 : 0};
}

int Player::GetTotalAffection(int characterId)
{
    return SumOverCardsOf(characterId, &Card::Affection);
}

int Player::GetCharacterRank(int characterId)
{
    return SumOverCardsOf(characterId, &Card::GetCharacterRankValue);
}

const ParameterLevelMaster* Player::GetLimitParameterLevel(int characterId)
{
    const int rank = GetCharacterRank(characterId);
    const auto reached = ParameterLevelMaster::Where(
        [rank](const ParameterLevelMaster* row) { return row->NeedsCharacterRank <= rank; });
    if (reached.empty())
        throw std::runtime_error(fmt::format("No parameter level is open at character rank {}", rank));
    return reached.back();
}

bool Player::IsOwnedMusic(const MusicMaster* master)
{
    const bool hasLivePass = LivePassExpireAt && *LivePassExpireAt > DateTimeHelper::Now();
    if (hasLivePass && MusicCategoryExtensions::CanPurchase(master->Category) && !master->HasUnlockInfo())
        return true;
    return IsOwnedMusicWithoutLivePass(master);
}

bool Player::IsOwnedMusicWithoutLivePass(const MusicMaster* master)
{
    if (Data->Inventory.Musics.contains(master->Id) || master->IsLesson() || master->IsHidden)
        return true;
    return master->Category == MusicCategory::Original && !master->HasUnlockInfo();
}

bool Player::HasMovie(int musicId)
{
    return Data->Inventory.Movies.contains(musicId) || MusicMaster::Get(musicId)->IsHidden;
}

bool Player::IsFavorite(int musicId)
{
    return std::ranges::any_of(Data->MusicFavoriteDecks,
                               [musicId](const auto& entry) { return Holds(entry.second, musicId); });
}

bool Player::IsFavorite(int deckId, int musicId)
{
    return deckId < MusicFavoriteDeck::MaxDeckCount && Holds(Data->MusicFavoriteDecks.at(deckId), musicId);
}

int Player::GetMusicHighScoreRating(int musicId)
{
    int rating = 0;
    for (const auto& [chartId, clearInfo] : Data->ChartClearInfos) {
        // The tables may no longer have a chart that the player has played.
        const ChartMaster* chart = ChartMaster::GetOrDefault(chartId);
        if (chart && chart->MusicPrimaryKey == musicId && clearInfo->ClearRank != ClearRank::NotClear)
            rating = std::max(rating, LiveCalculator::CalcMusicHighScoreRating(clearInfo->SoloScore));
    }
    return rating;
}

std::vector<const StampMaster*> Player::GetStamps()
{
    return StampMaster::Where([](const StampMaster* stamp) {
        return stamp->Category == StampCategory::Common || Data->Inventory.Stamps.contains(stamp->Id);
    });
}

std::vector<const StampMaster*> Player::GetFavoriteStamps()
{
    std::vector<const StampMaster*> stamps;
    for (const int id : Data->FavoriteStamps) {
        if (const StampMaster* stamp = StampMaster::GetOrDefault(id))
            stamps.push_back(stamp);
    }
    return stamps;
}

Episode Player::GetOrCreateEpisode(EpisodeCategory category, int id, EpisodeStatus createStatus)
{
    for (const Episode& episode : Data->Episodes) {
        if (episode.Category == category && episode.Id == id)
            return episode;
    }
    return {.Category = category, .Id = id, .Status = createStatus};
}

bool Player::IsEpisodeRead(EpisodeCategory category, int id)
{
    return GetOrCreateEpisode(category, id, EpisodeStatus::Locked).Status == EpisodeStatus::ReadCompleted;
}

bool Player::ValidateAvailableLivSEs(OrderedMap<LiveSECategory, int>& liveSEs)
{
    bool hasRemoved = false;
    for (const LiveSECategory category : liveSEs.Keys()) {
        const LiveSEMaster* sound = LiveSEMaster::GetOrDefault(liveSEs.at(category));
        if (!sound || !sound->LiveSEPackMaster()->IsValidTerm()) {
            liveSEs.erase(category);
            hasRemoved = true;
        }
    }
    LiveSE::AddDefaultSEToEmptyLiveSEs(liveSEs);
    return hasRemoved;
}
