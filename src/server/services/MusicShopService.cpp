#include "core/Strings.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "server/calls/CommandWords.h"
#include "server/calls/Routes.h"
#include "server/players/Accounts.h"
#include "server/players/Ledger.h"
#include "server/players/MusicGifts.h"
#include "server/residents/Resident.h"
#include "shared/Player.h"
#include "shared/api/IMusicService.h"
#include "shared/consts/Consts.h"
#include "shared/logic/MusicSale.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

const MusicMaster* SongOnSale(int musicId)
{
    const MusicMaster* music = MusicMaster::GetOrDefault(musicId);
    // A song that is no longer sold may have been removed from the tables while the player still had it on the screen.
    // BadRequest would send the client to the title screen, so the status is TermsNotValid.
    Require(music && music->IsValidTerm(), ApiStatusCode::TermsNotValid);
    Require(Shared::Logic::IsOnSale(music), ApiStatusCode::BadRequest);
    return music;
}

const MusicMaster* SongForGifts(int musicId)
{
    const MusicMaster* music = SongOnSale(musicId);
    Require(MusicCategoryExtensions::CanPresent(music->Category), ApiStatusCode::BadRequest);
    return music;
}

const OrderedSet<int>& SongsOfUser(Call& call, std::int64_t userId)
{
    Require(Accounts(call.Store()).Exists(userId), ApiStatusCode::PlayerDataNotFound);
    return call.RecordOf<UserResponse>(userId).Inventory.Musics;
}

void SpendMedals(Ledger& ledger, int stockId)
{
    ledger.Spend(stockId, StockMaster::Get(stockId)->ConsumeAmount);
}

MusicOwnedResponse GetMusicOwnedInfo(Call& call, std::int64_t userId)
{
    const OrderedSet<int>& songs = SongsOfUser(call, userId);
    MusicOwnedResponse info{{songs.begin(), songs.end()}, call.RecordOf<MusicWishes>(userId).MusicIds};
    // A song that waits for another player as a gift is listed as owned by that player, because PresentMusic() would
    // refuse to send it a second time.
    if (userId != call.UserId())
        std::ranges::move(MusicGifts(call).WaitingFor(userId), std::back_inserter(info.MusicIds));
    return info;
}

void SetMusicWishlist(Call& call, int musicId, bool wishes)
{
    std::vector<int>& wished = call.Record<MusicWishes>().MusicIds;
    std::erase(wished, musicId);
    if (!wishes)
        return;
    Require(std::ssize(wished) < Shared::Consts::MusicShopConsts::MaxWishlistCount, ApiStatusCode::LimitExceed);
    wished.push_back(SongForGifts(musicId)->Id);
}

Inventory PurchaseMusic(Call& call, int musicId)
{
    const MusicMaster* music = SongOnSale(musicId);
    Require(!Player::IsOwnedMusicWithoutLivePass(music), ApiStatusCode::LimitExceed);
    MusicGifts gifts(call);
    gifts.SendSongsOfBands();
    Require(!gifts.IsWaiting(call.UserId(), musicId), ApiStatusCode::PresentAlreadyExists);

    // The ledger first spends medals that cannot pay for gifts. If these are too few, it also spends medals that can.
    Ledger ledger(call);
    SpendMedals(ledger, MusicCategoryExtensions::GetPurchaseStockId(music->Category));
    GrantMusic(call, ledger, music);
    return *ledger.Changes();
}

OrderedMap<int, int> PresentMusic(Call& call, const MusicPresentRequest& gift)
{
    const MusicMaster* music = SongForGifts(gift.MusicId);
    const auto stamps = Player::GetStamps();
    Require(gift.TargetUserId != call.UserId(), ApiStatusCode::BadRequest);
    Require(gift.StampId == 0 || std::ranges::count(stamps, gift.StampId, &StampMaster::Id) > 0,
            ApiStatusCode::BadRequest);
    Require(!SongsOfUser(call, gift.TargetUserId).contains(music->Id), ApiStatusCode::LimitExceed);
    MusicGifts gifts(call);
    Require(!gifts.IsWaiting(gift.TargetUserId, music->Id), ApiStatusCode::PresentAlreadyExists);

    Ledger ledger(call);
    SpendMedals(ledger, MusicCategoryExtensions::GetPresentStockId(music->Category));
    gifts.Send(call.UserId(), gift);
    return ledger.Changes()->Stocks;
}

std::string SendSong(Call& call, const CommandWords& words)
{
    Expect(words.size() >= 2 && words.size() <= 4);
    const std::int64_t receiver = ExpectUser(call, words[0]);
    const int musicId = Expect(ParseInt(words[1]));
    if (!MusicMaster::GetOrDefault(musicId))
        throw std::runtime_error("There is no song " + words[1]);
    const std::int64_t sender = words.size() > 2 ? ExpectUser(call, words[2]) : MusicGifts::Nobody;
    MusicGifts(call).Send(sender, {receiver, musicId, words.size() > 3 ? Expect(ParseInt(words[3])) : 0});
    return {};
}

// For the console command `veteran`: gives the player a song as a gift from a resident.
void GiveVeteranASong(Call& call)
{
    const MusicMaster* music =
        MusicMaster::LastOrDefault([](const MusicMaster* song) { return Shared::Logic::CanBeGiven(song); });
    const auto& residents = Resident::AllWithAccounts(call);
    const auto stamps = Player::GetStamps();
    if (!music || residents.empty() || stamps.empty())
        return;
    MusicGifts gifts(call);
    gifts.Send(residents.front().UserId(), {call.UserId(), music->Id, stamps.front()->Id});
    Ledger ledger(call);
    gifts.Receive(ledger);
}

const Service musicShopService([](Routes& routes) {
    routes.On(IMusicService::GetMusicOwnedInfoAsync, GetMusicOwnedInfo);
    routes.On(IMusicService::GetMyMusicWishListAsync, [](Call& call) { return call.Record<MusicWishes>().MusicIds; });
    routes.On(IMusicService::SetMusicWishlistAsync, SetMusicWishlist);
    routes.On(IMusicService::PurchaseMusicAsync, PurchaseMusic);
    routes.On(IMusicService::PresentMusicAsync, PresentMusic);
    routes.On(IMusicService::GetMusicPresentInfoAsync, [](Call& call) { return MusicGifts(call).Received(); });
    routes.ForVeterans(GiveVeteranASong);
    routes.Command(
        "song USER MUSIC [SENDER [STAMP]]: sends the player a song as a gift, which is shown on the home screen",
        SendSong);
});

} // namespace
} // namespace Server
