#include "server/lives/GuestBook.h"

#include "core/Random.h"
#include "core/RecordTable.h"
#include "master/profile/ProfileMasters.h"
#include "master/system/GameDay.h"
#include "server/calls/Routes.h"
#include "server/lives/Play.h"
#include "server/players/Accounts.h"
#include "server/players/DJBooth.h"
#include "server/players/Friends.h"
#include "server/players/MadeUpPast.h"
#include "server/players/PlayerTexts.h"
#include "server/players/Profiles.h"
#include "server/residents/Resident.h"
#include "server/residents/ResidentVisits.h"
#include "server/services/HomeNews.h"
#include "server/system/ServerContent.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

constexpr int ShownEntries = 200;

// The time at which the owner last read their own guest book.
struct GuestBookReading {
    Date At;

    static const RecordTable<GuestBookReading>& Describe()
    {
        static const RecordTable<GuestBookReading> table{"GuestBookReading", {0, "At", &GuestBookReading::At}};
        return table;
    }
};

// Adds an entry of a resident to the caller's book. `id` must be negative, because the entries of real plays have the
// play's id, which is positive. Returns the resident. Returns null and adds nothing if the resident is the caller, or
// no longer exists.
const Resident* AddEntryOfResident(Call& call, const GuestBookContent::Entry& entry, const DJBoothMedley& setlist,
                                   std::int64_t id, Date at)
{
    const Resident* writer = Resident::Find(call, Accounts::FirstResidentId + entry.Writer);
    if (!writer || writer->UserId() == call.UserId())
        return nullptr;
    const std::vector<int> chartIds = ChartsInReach(setlist.MusicIds, writer->Reach);
    Random random(-id);
    const ClearInfo result = MakeUpMedley(chartIds, writer->Reach, StrainOf(ChartsOf(chartIds), writer->Reach), random);
    const DJBoothScoreLog log{.SetlistTitle = setlist.Title,
                              .ChartIds = chartIds,
                              .ClearInfo = std::make_shared<ClearInfo>(result),
                              .StampId = entry.StampId,
                              .CreatedAt = at,
                              .Comment = entry.Comment,
                              .Id = id};
    // Residents write at most one entry into a guest book each evening. The entry's id is calculated from the date. So
    // if the clock is set back and the same evening comes again, the entry already exists, and stays as it is.
    call.Store().Run("INSERT OR IGNORE INTO score_logs (play, owner, writer, log, signed) VALUES (?, ?, ?, ?, ?)",
                     {id, call.UserId(), writer->UserId(), SerializePlain(log), at});
    ComeOnline(call, writer->UserId(), at);
    return writer;
}

const HomeNews unreadEntries([](Call& call, HomeDataResponse& home) {
    home.Notifications[HomeNotificationType::GuestBook] = GuestBook(call).UnreadCount();
});

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS score_logs (play INTEGER PRIMARY KEY, owner INTEGER, writer INTEGER, "
                  "log BLOB, signed INTEGER); CREATE INDEX IF NOT EXISTS score_logs_by_owner ON score_logs (owner)");
    routes.On(IDJBoothService::AddScoreLogAsync,
              [](Call& call, std::int64_t playId, int stampId, const std::string& comment) {
                  GuestBook(call).Sign(playId, stampId, comment);
              });
    routes.On(IDJBoothService::GetScoreLogAsync,
              [](Call& call, std::int64_t ownerId) { return GuestBook(call).Read(ownerId); });
    routes.On(IDJBoothService::DeleteScoreLogAsync,
              [](Call& call, std::int64_t entryId) { GuestBook(call).Delete(entryId); });
    routes.ForVeterans([](Call& call) {
        Resident::PrepareRecords(call);
        const auto& played = ServerContent<GuestBookContent>().Setlists;
        auto& setlists = call.Record<DJBooth>().Setlists;
        for (std::size_t place = 0; place < std::min(played.size(), setlists.size()); ++place) {
            const int id = setlists[place].SetlistId;
            setlists[place] = played[place];
            setlists[place].SetlistId = id;
        }
        GuestBook(call).LetResidentsSign();
    });
});

} // namespace

const RecordTable<GuestBookContent::Entry>& GuestBookContent::Entry::Describe()
{
    static const RecordTable<Entry> table{
        "Entry",
        {"Writer", &Entry::Writer},
        {"StampId", &Entry::StampId},
        {"Comment", &Entry::Comment},
    };
    return table;
}

const RecordTable<GuestBookContent>& GuestBookContent::Describe()
{
    static const RecordTable<GuestBookContent> table{
        "GuestBookContent",
        {"Setlists", &GuestBookContent::Setlists},
        {"Entries", &GuestBookContent::Entries},
    };
    return table;
}

void GuestBook::Prepare(std::int64_t playId, const Play& play, const ScoreData& score)
{
    if (play.BoothOwnerId == 0)
        return;
    const DJBoothScoreLog log{.SetlistTitle = play.SetlistTitle,
                              .ChartIds = play.ChartIds,
                              .ClearInfo = std::make_shared<ClearInfo>(play.Judge(score)),
                              .Id = playId};
    _call.Store().Run("INSERT INTO score_logs (play, owner, writer, log) VALUES (?, ?, ?, ?)",
                      {playId, play.BoothOwnerId, _call.UserId(), SerializePlain(log)});
}

void GuestBook::Sign(std::int64_t playId, int stampId, const std::string& comment)
{
    const auto waiting = _call.Store().Select<std::int64_t, Bytes>(
        "SELECT owner, log FROM score_logs WHERE play = ? AND writer = ? AND signed IS NULL", {playId, _call.UserId()});
    Require(!waiting.empty(), ApiStatusCode::NotDJBoothMedleyLive);
    const auto& [ownerId, stored] = waiting.front();
    Require(!_call.RecordOf<PlayerSettings>(ownerId).Hides(ProfileAccessType::DJBoothComment),
            ApiStatusCode::UserAccessDisabled);
    Require(stampId == 0 || std::ranges::count(Player::GetStamps(), stampId, &StampMaster::Id) > 0,
            ApiStatusCode::BadRequest, "The stamp is not the player's");
    CheckPlayerText(comment, CommonValueType::DJBoothCommentMaxLength, Blank::Allowed);

    auto log = Deserialize<DJBoothScoreLog>(stored);
    log.StampId = stampId;
    log.Comment = comment;
    log.CreatedAt = _call.Now();
    _call.Store().Run("UPDATE score_logs SET log = ?, signed = ? WHERE play = ?",
                      {SerializePlain(log), _call.Now(), playId});
}

ScoreLogResponse GuestBook::Read(std::int64_t ownerId)
{
    ScoreLogResponse book{.Logs = EntriesOf(ownerId), .NewBorder = _call.RecordOf<GuestBookReading>(ownerId).At};
    if (ownerId == _call.UserId())
        _call.Record<GuestBookReading>().At = _call.Now();
    return book;
}

int GuestBook::UnreadCount() const
{
    // If the clock ran ahead when the book was last read, `readAt` lies in the future. It is set to now, so that new
    // entries count as unread. Entries with a date in the future are not counted yet.
    Date& readAt = _call.Record<GuestBookReading>().At;
    readAt = std::min(readAt, _call.Now());
    return *_call.Store().Find<int>("SELECT count(*) FROM score_logs WHERE owner = ? AND signed > ? AND signed <= ?",
                                    {_call.UserId(), readAt, _call.Now()});
}

void GuestBook::Delete(std::int64_t entryId)
{
    const int deleted =
        _call.Store().Run("DELETE FROM score_logs WHERE play = ? AND signed IS NOT NULL AND (owner = ? OR writer = ?)",
                          {entryId, _call.UserId(), _call.UserId()});
    // If the entry does not exist, the book's owner or the writer has already deleted it. That is no error.
    Require(deleted > 0 || !_call.Store().Find<int>("SELECT 1 FROM score_logs WHERE play = ?", {entryId}),
            ApiStatusCode::BadRequest, "The entry is neither in the player's book nor the player's own");
}

void GuestBook::LetResidentsSign()
{
    constexpr int Evenings = 5;
    constexpr int UnreadEvenings = 2;

    _call.Store().Run("DELETE FROM score_logs WHERE owner = ? AND play < 0", {_call.UserId()});
    const Date today = StartOfGameDay(_call.Now());
    for (int ago = Evenings; ago > 0; --ago) {
        const Date day = today.AddDays(-ago);
        LetResidentSign(day.Ticks() / TimeSpan::TicksPerDay, TimeOfVisit(_call, day));
    }
    _call.Record<GuestBookReading>().At = today.AddDays(-UnreadEvenings);
}

const Resident* GuestBook::LetResidentSign(std::int64_t evening, Date at)
{
    std::vector<DJBoothMedley*> setlists = SetlistsOf(_call, _call.UserId());
    std::erase_if(setlists, [](const DJBoothMedley* each) { return !each->IsActive || !each->IsValidMedley(); });
    const auto& entries = ServerContent<GuestBookContent>().Entries;
    if (setlists.empty() || entries.empty() || _call.Record<PlayerSettings>().Hides(ProfileAccessType::DJBoothComment))
        return nullptr;

    const auto visit = static_cast<std::size_t>(_call.UserId() + evening);
    GuestBookContent::Entry entry = entries.at(visit % entries.size());
    const std::int64_t writerId = Accounts::FirstResidentId + entry.Writer;
    if (Friends::UpToDate(_call).HasPartedFrom(writerId))
        return nullptr;
    // A resident always writes the same comment. So that the player does not see it too often, only one visit in four
    // leaves the comment. The other visits leave just the score and a stamp.
    constexpr int VisitsPerComment = 4;
    const auto visits = _call.Store().Find<int>("SELECT count(*) FROM score_logs WHERE owner = ? AND writer = ?",
                                                {_call.UserId(), writerId});
    if (*visits % VisitsPerComment != 0)
        entry.Comment.clear();
    const std::int64_t id = -(evening << 32 | _call.UserId());
    return AddEntryOfResident(_call, entry, *setlists.at(visit % setlists.size()), id, at);
}

std::vector<DJBoothScoreLog> GuestBook::EntriesOf(std::int64_t ownerId) const
{
    std::vector<DJBoothScoreLog> entries;
    for (const auto& [writerId, stored] :
         _call.Store().Select<std::int64_t, Bytes>("SELECT writer, log FROM score_logs WHERE owner = ? AND signed IS "
                                                   "NOT NULL ORDER BY signed DESC, play DESC LIMIT ?",
                                                   {ownerId, ShownEntries}))
        entries.emplace_back(Deserialize<DJBoothScoreLog>(stored)).Profile = PublicProfile(_call, writerId);
    return entries;
}

} // namespace Server
