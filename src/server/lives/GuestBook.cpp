#include "server/lives/GuestBook.h"

#include "master/profile/ProfileMasters.h"
#include "server/calls/Routes.h"
#include "server/lives/Play.h"
#include "server/players/PlayerTexts.h"
#include "server/players/Profiles.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS score_logs (play INTEGER PRIMARY KEY, owner INTEGER, writer INTEGER, "
                  "log BLOB, signed INTEGER); CREATE INDEX IF NOT EXISTS score_logs_by_owner ON score_logs (owner)");
    routes.On(IDJBoothService::AddScoreLogAsync,
              [](Call& call, std::int64_t playId, int stampId, const std::string& comment) {
                  GuestBook(call).Sign(playId, stampId, comment);
              });
});

} // namespace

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

std::vector<DJBoothScoreLog> GuestBook::EntriesOf(std::int64_t ownerId) const
{
    std::vector<DJBoothScoreLog> entries;
    for (const auto& [writerId, stored] :
         _call.Store().Select<std::int64_t, Bytes>("SELECT writer, log FROM score_logs WHERE owner = ? AND signed IS "
                                                   "NOT NULL ORDER BY signed DESC, play DESC",
                                                   {ownerId}))
        entries.emplace_back(Deserialize<DJBoothScoreLog>(stored)).Profile = PublicProfile(_call, writerId);
    return entries;
}

} // namespace Server
