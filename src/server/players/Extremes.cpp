#include "server/players/Extremes.h"

#include "core/Utf8.h"
#include "master/characters/ExpMasters.h"
#include "master/items/StockMaster.h"
#include "server/calls/Call.h"
#include "server/players/DJBooth.h"
#include "server/players/MadeUpPast.h"
#include "server/residents/Resident.h"
#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"

namespace Server {

using namespace Shared::Objects;

namespace {

constexpr int LargestResult = 999'999'999;
constexpr int LargestCount = 99'999;
constexpr int LargestRating = 99'999;

// Returns a text of the greatest allowed length. It has only full-width characters, because these need the most room.
std::string LongestText(CommonValueType maxLength)
{
    static const std::u32string text = Utf8::Decode(
        "霧靄籠罩龜鱉灣警備總隊第九十九階觀測員鬱鬱寡歡，夜裡還是繼續搬運蓄電池爬樓梯，直到鐘聲響起為止。");
    const int length = CommonValueTypeExtensions::GetValue(maxLength);
    return Utf8::Encode(text.substr(0, length));
}

void StretchRecords(Call& call)
{
    auto& user = *Player::Data;
    user.Profile->Nickname = LongestText(CommonValueType::NicknameMaxLength);
    user.Profile->Comment = LongestText(CommonValueType::CommentMaxLength);
    user.Profile->HighScoreRating = LargestRating;
    MakeUpLevel(UserExpMaster::GetList().back()->Level);

    for (auto& [id, deck] : user.UserDecks)
        deck.Name = LongestText(CommonValueType::CardDeckNameMaxLength);
    for (auto& [id, deck] : user.ClubDecks)
        deck.Name = LongestText(CommonValueType::ClubDeckNameMaxLength);
    for (auto& [id, deck] : user.MusicFavoriteDecks)
        deck.Name = LongestText(CommonValueType::MusicFavoriteDeckNameMaxLength);
    for (auto& setlist : call.Record<DJBooth>().Setlists)
        setlist.Title = LongestText(CommonValueType::DJBoothSetlistTitleMaxLength);

    for (auto& [stockId, amount] : user.Inventory.Stocks)
        amount = StockMaster::Get(stockId)->MaxAmount;
    for (auto& [cardId, count] : user.Inventory.DuplicateCards)
        count = LargestCount;
    for (auto& [chartId, best] : user.ChartClearInfos) {
        best->Score = best->SoloScore = LargestResult;
        best->MaxCombo = best->ClearCount = LargestCount;
    }
}

} // namespace

void SetLargestValues(Call& call)
{
    for (const Resident& resident : Resident::AllWithAccounts(call))
        call.OnBehalfOf(resident.UserId(), [&] { StretchRecords(call); });
    StretchRecords(call);
    call.Store().Run("UPDATE event_points SET points = ?", {LargestResult});
    call.Store().Run("UPDATE raid_attacks SET damage = ?", {LargestResult});
}

} // namespace Server
