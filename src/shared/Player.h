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

// The player's data, and functions that combine it with the master tables. On the client, Data is the only copy of the
// player's data, and the server's replies are merged into it. On the server, Data belongs to the player whose call is
// being answered, or to the player of Call::OnBehalfOf(). Most functions need Data.
class Player {
public:
    // Null before the login.
    static std::shared_ptr<Shared::Services::UserResponse> Data;
    // When the live pass ends; empty without a live pass. On the client, this is the date that was fetched last.
    static std::optional<Date> LivePassExpireAt;

    // The Find functions return null when the player does not own the card or item, or has never played the chart.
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
    // Returns the card that the player has chosen for the profile, else the first card of the main deck.
    static std::shared_ptr<Shared::Objects::Card> GetProfileDisplayCard();
    // Returns what the player would get by receiving this card now: the card itself, or a spare copy when the player
    // has the card already. Num is 0 when the card cannot use any more copies.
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

    // GetStamps() returns the stamps that every player has, and those that this player owns.
    static std::vector<const StampMaster*> GetStamps();
    static std::vector<const StampMaster*> GetFavoriteStamps();

    // Returns the player's record of the episode. If there is none, returns a new one with `createStatus`, but does not
    // add it to Data.
    static Shared::Objects::Episode GetOrCreateEpisode(EpisodeCategory category, int id,
                                                       Shared::Objects::EpisodeStatus createStatus);
    static bool IsEpisodeRead(EpisodeCategory category, int id);

    // Replaces each sound whose pack is no longer available by the default sound of its category. Returns whether any
    // sound was replaced.
    static bool ValidateAvailableLivSEs(OrderedMap<LiveSECategory, int>& liveSEs);

    // Everything below exists only in the client.

    // Fetches all of the player's data from the server. When that fails, Data stays as it was.
    static Task<void> InitializeAsync();
    static Task<void> UpdateLivePassExpireAtAsync();

    // The functions below merge parts of a reply into Data. Amounts in replies are new totals, not differences. What is
    // null or missing in the reply stays as it was.
    static void UpdateInventory(const std::shared_ptr<Shared::Objects::Inventory>& newData);
    static void UpdateStocks(const OrderedMap<int, int>& stocks);
    static void UpdateVoltage(const std::optional<Shared::Objects::Voltage>& voltage);
    static void UpdateCards(const Shared::Objects::CardMap& cards);
    static void UpdateClubItems(const Shared::Objects::ClubItemMap& clubItems);
    static void UpdateDuplicateCards(const OrderedMap<int, int>& duplicateCards);
    static void UpdateEpisodes(const std::vector<Shared::Objects::Episode>& episodes);
    static void UpdateUserLevel(std::optional<Shared::Objects::Level> afterUserLevel);
    static void UpdateUnitLevel(int unitId, Shared::Objects::Level afterLevel);
    // `statuses` has one entry for each list of favourites: true if the song shall be on that list.
    static void UpdateMusicFavoriteDeck(int musicId, const std::vector<bool>& statuses);
    static void UpdateMusicFavoriteDeckName(int deckId, std::string deckName);
    // Emits the id and the new name of a list of favourites that has been renamed.
    static Subject<std::pair<int, std::string>>& OnUpdateMusicFavoriteDeckName();
    // Called just before a reply lowers the number of diamonds.
    static inline Hook<void()> OnSpendDiamonds;

    static std::map<ChartDifficulty, std::shared_ptr<ChartModel>> GetAllDifficultyChartModels(int musicId);
};
