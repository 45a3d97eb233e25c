#pragma once

#include <map>

#include "core/Hook.h"
#include "shared/ClientTypes.h"
#include "shared/logic/LiveTypes.h"
#include "shared/services/UserResponse.h"

class ChartModel;
struct MusicMaster;
struct ParameterLevelMaster;
struct StampMaster;

namespace Engine {
template <class T> class Subject;
}

// The player's data, and the questions that combine it with the tables. On the client it is the one copy, into which
// replies are merged; on the server it is the record of whoever is calling. All but InitializeAsync need Data.
class Player {
public:
    // Null before the login.
    static std::shared_ptr<Shared::Services::UserResponse> Data;
    // As the store last told it; absent without a live pass.
    static std::optional<Date> LivePassExpireAt;

    // Null for what the player does not own, and for a chart that was never played.
    static std::shared_ptr<Shared::Objects::Card> FindCard(int cardId);
    static std::shared_ptr<Shared::Objects::ClubItem> FindClubItem(int itemId);
    static std::shared_ptr<Shared::Objects::ClearInfo> FindClearInfo(int chartId);

    static int GetStockNum(int stockId);
    static int GetFreeDiamondNum();
    static int GetPaidDiamondNum();
    static int GetDiamondNum();
    static int GetCoinNum();
    static int GetSoundShellNum();

    static int GetMaxDeckSupportCardNum();
    static int GetMaxDeckCardNum();
    static Shared::Logic::DeckParameterDetail
    GetMainDeckParameterDetail(const EventSpecificBonusMaster* bonusMaster = nullptr,
                               const IParameterBonusMaster* otherBonusMaster = nullptr);
    // The profile's card, else the first of the main deck.
    static std::shared_ptr<Shared::Objects::Card> GetProfileDisplayCard();
    // What getting this card would come to: the card, a duplicate, or nothing (Num 0) when no stack is left for one.
    static Shared::Objects::Reward GetCardReward(int cardId);

    static int GetTotalAffection(int characterId);
    static int GetCharacterRank(int characterId);
    // The highest parameter level that the character's rank allows.
    static const ParameterLevelMaster* GetLimitParameterLevel(int characterId);

    static bool IsOwnedMusic(const MusicMaster* master);
    static bool IsOwnedMusicWithoutLivePass(const MusicMaster* master);
    static bool HasMovie(int musicId);
    static bool IsFavorite(int musicId);
    static bool IsFavorite(int deckId, int musicId);
    static int GetMusicHighScoreRating(int musicId);

    // Those that the player can use, and their favourites.
    static std::vector<const StampMaster*> GetStamps();
    static std::vector<const StampMaster*> GetFavoriteStamps();

    // An episode that is made up here is not added to the data.
    static Shared::Objects::Episode GetOrCreateEpisode(EpisodeCategory category, int id,
                                                       Shared::Objects::EpisodeStatus createStatus);
    static bool IsEpisodeRead(EpisodeCategory category, int id);

    // Replaces sounds whose pack has run out by the default ones, and tells whether there were any.
    static bool ValidateAvailableLivSEs(OrderedMap<LiveSECategory, int>& liveSEs);

    // All that follows is the client's only.

    // Fetches the whole record. When that fails, Data stays as it was.
    static Task<void> InitializeAsync();
    static Task<void> UpdateLivePassExpireAtAsync();

    // Replies carry new totals, not differences. What is null or absent changes nothing.
    static void UpdateInventory(const std::shared_ptr<Shared::Objects::Inventory>& newData);
    static void UpdateStocks(const OrderedMap<int, int>& stocks);
    static void UpdateVoltage(const std::optional<Shared::Objects::Voltage>& voltage);
    static void UpdateCards(const Shared::Objects::CardMap& cards);
    static void UpdateClubItems(const Shared::Objects::ClubItemMap& clubItems);
    static void UpdateDuplicateCards(const OrderedMap<int, int>& duplicateCards);
    static void UpdateEpisodes(const std::vector<Shared::Objects::Episode>& episodes);
    static void UpdateUserLevel(std::optional<Shared::Objects::Level> afterUserLevel);
    static void UpdateUnitLevel(int unitId, Shared::Objects::Level afterLevel);
    // One status for each list of favourites: whether the song is to be on it.
    static void UpdateMusicFavoriteDeck(int musicId, const std::vector<bool>& statuses);
    static void UpdateMusicFavoriteDeckName(int deckId, std::string deckName);
    // The id and the new name of a list of favourites.
    static Subject<std::pair<int, std::string>>& OnUpdateMusicFavoriteDeckName();
    // Just before a reply lowers the amount of diamonds.
    static inline Hook<void()> OnSpendDiamonds;

    static std::map<ChartDifficulty, std::shared_ptr<ChartModel>> GetAllDifficultyChartModels(int musicId);
};
