#include "server/residents/Resident.h"

#include "core/Hash.h"
#include "core/Json.h"
#include "core/Random.h"
#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "master/system/GameDay.h"
#include "server/GameServer.h"
#include "server/lives/GuestBook.h"
#include "server/players/Accounts.h"
#include "server/players/DJBooth.h"
#include "server/players/Ledger.h"
#include "server/players/MadeUpPast.h"
#include "server/players/MusicGifts.h"
#include "server/players/NewPlayer.h"
#include "server/players/Profiles.h"
#include "server/system/ServerContent.h"
#include "shared/Player.h"

namespace Server {

using namespace Shared::Objects;

namespace {

struct Register {
    static constexpr const char* FileName = "Residents.json";

    std::vector<Resident> Residents;

    static const RecordTable<Register>& Describe()
    {
        static const RecordTable<Register> table{"Register", {"Residents", &Register::Residents}};
        return table;
    }
};

// Creates the resident's account data, such as the profile, the cards and the results, and replaces the former data.
// Call it inside Call::OnBehalfOf(), which makes the resident the caller.
void MakeUpRecords(Call& call, const Resident& resident)
{
    const auto formerProfile = std::exchange(*Player::Data, {}).Profile;
    call.Store().Run("DELETE FROM account_parts WHERE user = ?", {call.UserId()});
    SetUpNewPlayer(call, resident.PlayerId());
    Player::Data->TutorialPhase = TutorialPhase::None;
    Player::Data->ClubFormationId = resident.FormationId;

    UserProfile& profile = *Player::Data->Profile;
    profile.Nickname = resident.Nickname;
    profile.Comment = resident.Comment;
    profile.Honors = resident.Honors;
    profile.LastLoginAt = resident.LastVisit(call.Now());
    // Keeps the login date of the former profile if it is later, because friend lists may already have shown it. A
    // former date in the future is ignored: it was stored before the server's clock was set back.
    if (formerProfile && formerProfile->LastLoginAt <= call.Now())
        profile.LastLoginAt = std::max(profile.LastLoginAt, formerProfile->LastLoginAt);
    for (const int honorId : resident.Honors)
        Ledger(call).Grant({RewardCategory::Honor, honorId, 1});

    // In this order, because the level limits the size of the deck, and the results depend on the deck and the club.
    MakeUpLevel(resident.Level);
    for (const int cardId : resident.Cards)
        MakeUpCard(call, cardId, resident.Growth);
    MakeUpMainDeck(resident.Cards);
    if (resident.Clothes != 0) {
        MakeUpCard(call, resident.Clothes, resident.Growth);
        const int wearer = CardMaster::Get(resident.Clothes)->CharacterPrimaryKey;
        Player::Data->CharacterClothes.insert_or_assign(wearer, resident.Clothes);
    }
    MakeUpClub(call, resident.ClubItemGroupId, resident.ClubItemLevel);
    MakeUpResults(resident.Reach, resident.Number);
    call.Record<DJBooth>().Setlists = resident.Setlists;
    call.Record<PlayerSettings>().HiddenFromOthers = resident.Hides;
    call.Record<MusicWishes>().MusicIds = resident.Wishes;
    MusicGifts(call).ReceiveAnew();
}

// Identifies everything from which the residents' records are made: the game day, the tables and the residents' file.
std::string Fingerprint(Call& call)
{
    static const std::string ofFile = ToBase64(Sha256(AsBytes(ToJson(Resident::All()))));
    return fmt::format("{} {} {}", StartOfGameDay(call.Now()).Ticks(), call.Server().Resources().Hash(), ofFile);
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS residents_made_from (id INTEGER PRIMARY KEY, fingerprint TEXT)");
});

} // namespace

const RecordTable<RoomHabits>& RoomHabits::Describe()
{
    static const RecordTable<RoomHabits> table{
        "RoomHabits",
        {"Delegation", &RoomHabits::Delegation},
        {"Greeting", &RoomHabits::Greeting},
        {"Song", &RoomHabits::Song},
        {"Praise", &RoomHabits::Praise},
        {"Answer", &RoomHabits::Answer},
    };
    return table;
}

const RecordTable<Resident>& Resident::Describe()
{
    static const RecordTable<Resident> table{
        "Resident",
        {"Number", &Resident::Number},
        {"Nickname", &Resident::Nickname},
        {"Comment", &Resident::Comment},
        {"Level", &Resident::Level},
        {"Honors", &Resident::Honors},
        {"Cards", &Resident::Cards},
        {"Clothes", &Resident::Clothes},
        {"Growth", &Resident::Growth},
        {"Reach", &Resident::Reach},
        {"ClubItemGroupId", &Resident::ClubItemGroupId},
        {"ClubItemLevel", &Resident::ClubItemLevel},
        {"FormationId", &Resident::FormationId},
        {"Setlists", &Resident::Setlists},
        {"Wishes", &Resident::Wishes},
        {"Hides", &Resident::Hides},
        {"Hour", &Resident::Hour},
        {"AnswerSeconds", &Resident::AnswerSeconds},
        {"InRooms", &Resident::InRooms},
    };
    return table;
}

std::int64_t Resident::UserId() const
{
    return Accounts::FirstResidentId + Number;
}

// The player id of a resident begins with a zero, unlike the random ids of players.
std::string Resident::PlayerId() const
{
    return fmt::format("{:09}", Number);
}

Resident::Visit Resident::VisitOn(Date gameDay) const
{
    constexpr float HoursMoreOrLess = 0.6f;
    Random random(static_cast<std::uint64_t>(Number) << 48 ^ static_cast<std::uint64_t>(gameDay.Ticks()));
    const float hour = Hour + random.Float(-HoursMoreOrLess, HoursMoreOrLess);
    const bool staysAtHome = random.Int(0, 7) == 0;
    return {gameDay.StartOfDay().AddHours(hour), staysAtHome ? 0 : random.Float(0.6f, 1.75f)};
}

Date Resident::LastVisit(Date now) const
{
    for (Date day = StartOfGameDay(now);; day = day.AddDays(-1))
        if (const auto [begin, activity] = VisitOn(day); activity > 0 && begin <= now)
            return begin;
}

const std::vector<Resident>& Resident::All()
{
    return ServerContent<Register>().Residents;
}

void Resident::PrepareRecords(Call& call)
{
    const std::string fingerprint = Fingerprint(call);
    if (call.Store().Find<std::string>("SELECT fingerprint FROM residents_made_from") == fingerprint)
        return;

    // Stored first. Otherwise, the guest books below would call this function again without end.
    call.Store().Run("REPLACE INTO residents_made_from VALUES (1, ?)", {fingerprint});
    for (const Resident& resident : All()) {
        Accounts(call.Store()).Enter({resident.UserId(), resident.PlayerId()});
        call.OnBehalfOf(resident.UserId(), [&] { MakeUpRecords(call, resident); });
    }
    // In a loop of its own, because residents sign each other's books, and need their records for this.
    for (const Resident& resident : All())
        call.OnBehalfOf(resident.UserId(), [&] { GuestBook(call).LetResidentsSign(); });
}

const std::vector<Resident>& Resident::AllWithAccounts(Call& call)
{
    PrepareRecords(call);
    return All();
}

const Resident* Resident::Find(Call& call, std::int64_t userId)
{
    if (userId < Accounts::FirstResidentId)
        return nullptr;
    const auto& residents = AllWithAccounts(call);
    const auto found = std::ranges::find(residents, userId, &Resident::UserId);
    return found == residents.end() ? nullptr : &*found;
}

} // namespace Server
