#include "server/players/MusicGifts.h"

#include "core/RecordTable.h"
#include "master/episodes/ChapterMasters.h"
#include "master/music/MusicMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Ledger.h"
#include "server/players/Profiles.h"
#include "server/store/ShownRecord.h"
#include "server/system/ServerContent.h"
#include "shared/Player.h"

namespace Server {

using Shared::Services::MusicPresent;

namespace {

// A song that its band gives to players who reach the player level `Level`.
struct SongOfBand {
    int Level = 0;
    int MusicId = 0;

    static const RecordTable<SongOfBand>& Describe()
    {
        static const RecordTable<SongOfBand> table{
            "SongOfBand", {"Level", &SongOfBand::Level}, {"MusicId", &SongOfBand::MusicId}};
        return table;
    }
};

struct SongGifts {
    static constexpr const char* FileName = "SongGifts.json";

    std::vector<SongOfBand> Songs;

    static const RecordTable<SongGifts>& Describe()
    {
        static const RecordTable<SongGifts> table{"SongGifts", {"Songs", &SongGifts::Songs}};
        return table;
    }
};

bool HasReadChapterOf(const MusicMaster* music)
{
    const UnitEpisodeMaster* chapter = music->UpdateUnlockInfo().Chapter;
    return chapter && Player::IsEpisodeRead(EpisodeCategory::Unit, chapter->Id);
}

} // namespace

static const Service musicGiftTables([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS music_gifts (id INTEGER PRIMARY KEY, receiver INTEGER, sender INTEGER, "
                  "music INTEGER, stamp INTEGER, sent INTEGER, received INTEGER);"
                  "CREATE INDEX IF NOT EXISTS music_gifts_by_receiver ON music_gifts (receiver)");
});

static const ShownRecord<MusicWishes> shownWishes([](MusicWishes& wishes, TableFilter& filter) {
    filter.Keep<MusicMaster>(wishes.MusicIds);
});

const RecordTable<MusicWishes>& MusicWishes::Describe()
{
    static const RecordTable<MusicWishes> table{"MusicWishes", {0, "MusicIds", &MusicWishes::MusicIds}};
    return table;
}

void GrantMusic(Call& call, Ledger& ledger, const MusicMaster* music)
{
    ledger.Grant({RewardCategory::Music, music->Id, 1});
    ledger.Grant(music->PurchaseBonuses());
    std::erase(call.Record<MusicWishes>().MusicIds, music->Id);
}

void MusicGifts::Send(std::int64_t sender, const Shared::Services::MusicPresentRequest& gift)
{
    _call.Store().Run("INSERT INTO music_gifts (receiver, sender, music, stamp, sent) VALUES (?, ?, ?, ?, ?)",
                      {gift.TargetUserId, sender, gift.MusicId, gift.StampId, _call.Now()});
}

int MusicGifts::CountBetween(std::int64_t sender, std::int64_t receiver) const
{
    return *_call.Store().Find<int>(
        "SELECT count(*) FROM music_gifts WHERE sender = ? AND receiver = ? AND received IS NOT NULL",
        {sender, receiver});
}

std::vector<int> MusicGifts::WaitingFor(std::int64_t receiver) const
{
    std::vector<int> musicIds;
    for (const auto& [musicId] :
         _call.Store().Select<int>("SELECT music FROM music_gifts WHERE receiver = ? AND received IS NULL", {receiver}))
        musicIds.push_back(musicId);
    return musicIds;
}

bool MusicGifts::IsWaiting(std::int64_t receiver, int musicId) const
{
    return std::ranges::count(WaitingFor(receiver), musicId) > 0;
}

void MusicGifts::SendSongsOfBands()
{
    for (const MusicMaster* music : MusicMaster::GetList()) {
        const bool isOfLevel = std::ranges::any_of(ServerContent<SongGifts>().Songs, [&](const SongOfBand& gift) {
            return gift.MusicId == music->Id && gift.Level <= Player::Data->Profile->Level.Value;
        });
        if (music->IsValidTerm() && !Player::IsOwnedMusicWithoutLivePass(music)
            && (isOfLevel || HasReadChapterOf(music)) && !IsWaiting(_call.UserId(), music->Id))
            Send(Nobody, {_call.UserId(), music->Id});
    }
}

std::vector<MusicPresent> MusicGifts::Receive(Ledger& ledger)
{
    SendSongsOfBands();
    // A song that is missing from the tables goes on waiting, because an update may bring it back.
    std::vector<MusicPresent> gifts = OfCaller(false);
    std::erase_if(gifts, [](const MusicPresent& gift) { return !MusicMaster::GetOrDefault(gift.MusicId); });
    for (MusicPresent& gift : gifts) {
        if (const MusicMaster* music = MusicMaster::Get(gift.MusicId); !Player::IsOwnedMusicWithoutLivePass(music))
            GrantMusic(_call, ledger, music);
        gift.ReceivedDateTime = _call.Now();
        _call.Store().Run("UPDATE music_gifts SET received = ? WHERE id = ?", {_call.Now(), gift.PresentId});
    }
    return gifts;
}

void MusicGifts::ReceiveAnew()
{
    Ledger ledger(_call);
    for (const auto& [musicId] :
         _call.Store().Select<int>("SELECT music FROM music_gifts WHERE receiver = ?", {_call.UserId()}))
        if (const MusicMaster* music = MusicMaster::GetOrDefault(musicId))
            GrantMusic(_call, ledger, music);
    _call.Store().Run("UPDATE music_gifts SET received = ? WHERE receiver = ? AND received IS NULL",
                      {_call.Now(), _call.UserId()});
}

std::vector<MusicPresent> MusicGifts::OfCaller(bool areReceived) const
{
    std::vector<MusicPresent> gifts;
    for (const auto& [id, sender, musicId, stampId, sent, received] :
         _call.Store().Select<std::int64_t, std::int64_t, int, int, Date, Date>(
             "SELECT id, sender, music, stamp, sent, received FROM music_gifts "
             "WHERE receiver = ? AND (received IS NOT NULL) = ? ORDER BY id",
             {_call.UserId(), areReceived})) {
        gifts.push_back({.PresentId = id,
                         .MusicId = musicId,
                         .SentUserProfile = sender == Nobody ? nullptr : PublicProfile(_call, sender),
                         .Message = sender == Nobody ? "謝謝你陪我們走到這裡。" : "這首歌，想讓你也聽聽看。",
                         .StampId = stampId,
                         .PresentedDateTime = sent,
                         .ReceivedDateTime = areReceived ? std::optional(received) : std::nullopt});
    }
    return gifts;
}

} // namespace Server
