#include "server/services/HomeContent.h"

#include "core/RecordTable.h"
#include "core/Strings.h"
#include "master/events/EventMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/missions/LoginBonusMaster.h"
#include "server/calls/Call.h"
#include "server/players/GachaBook.h"
#include "server/players/LoginBonuses.h"

#include <fmt/ranges.h>

namespace Server {
namespace {

// Clients store the ids of the notices that the player has read. So an event's notice has another id in each turn of
// the event. The last three digits are always the id that its author has given it.
constexpr std::int64_t IdsPerTurn = 1000;

std::int64_t IdInTurn(std::int64_t id, Date start)
{
    // Up to `lastCommonStart`, the notice of an event had the same id in all turns. The turn that was the event's
    // latest on that date keeps this id, because players have already read its notice. That turn began less than five
    // weeks before `lastCommonStart`, because events return every five weeks.
    const Date lastCommonStart{2026, 12, 28, 6};
    const bool isKnownAlready = start <= lastCommonStart && lastCommonStart < start.AddDays(5 * 7);
    return isKnownAlready ? id : id + IdsPerTurn * (start.Ticks() / TimeSpan::TicksPerDay);
}

ScheduledBanner Dated(ScheduledBanner banner)
{
    if (const EventMaster* event = banner.EventId != 0 ? EventMaster::Get(banner.EventId) : nullptr) {
        banner.StartDate = event->StartDate;
        banner.EndDate = event->EndDate;
    }
    return banner;
}

// Gives an event's notice the dates of the event. The notice calls on players to play, so it ends when the event takes
// no more points.
Notice Dated(Notice notice)
{
    if (const EventMaster* event = notice.EventId != 0 ? EventMaster::Get(notice.EventId) : nullptr) {
        notice.Id = IdInTurn(notice.Id, event->StartDate);
        notice.StartDate = event->StartDate;
        notice.EndDate = event->ReceptionCloseDate;
    }
    // A login bonus may come round again. Its notice then gets the dates of its present term, and is unread again.
    const LoginBonusMaster* sheet = LoginBonusMaster::GetOrDefault(notice.LoginBonusId);
    if (sheet && sheet->StartDate > notice.StartDate) {
        notice.Id = IdInTurn(notice.Id, sheet->StartDate);
        notice.StartDate = sheet->StartDate;
        notice.EndDate = sheet->EndDate;
    }
    return notice;
}

template <class Entry, class IsOfUse>
std::vector<Entry> ShownAt(Date time, const std::vector<Entry>& all, IsOfUse isOfUse)
{
    std::vector<Entry> up;
    for (const Entry& each : all)
        if (Entry dated = Dated(each); dated.StartDate <= time && time <= dated.EndDate && isOfUse(dated))
            up.push_back(std::move(dated));
    return up;
}

// Returns the number that follows `words` in the link; 0 if the link does not begin with them.
int TargetOf(std::string_view link, std::string_view words)
{
    return link.starts_with(words) ? ParseInt(link.substr(words.size())).value_or(0) : 0;
}

// Whether the gacha still has something for the player. Without a login, only its term counts.
bool CanDraw(Call& call, int gachaId)
{
    const GachaMaster* gacha = GachaMaster::Get(gachaId);
    return call.HasUser() ? GachaBook::Of(call).IsOffered(gacha, call.Now()) : gacha->IsValidTerm(call.Now());
}

} // namespace

const RecordTable<ScheduledBanner>& ScheduledBanner::Describe()
{
    static const RecordTable<ScheduledBanner> table{
        "ScheduledBanner",
        BaseRecord<HomeBanner>(),
        {"EventId", &ScheduledBanner::EventId},
        {"StartDate", &ScheduledBanner::StartDate},
        {"EndDate", &ScheduledBanner::EndDate},
    };
    return table;
}

const RecordTable<HomeContent>& HomeContent::Describe()
{
    static const RecordTable<HomeContent> table{
        "HomeContent",
        {"LikesPerDay", &HomeContent::LikesPerDay},
        {"Banners", &HomeContent::Banners},
    };
    return table;
}

std::vector<ScheduledBanner> HomeContent::BannersFor(Call& call)
{
    const std::vector<Notice> notices = NoticeBoard::For(call);
    return ShownAt(call.Now(), ServerContent<HomeContent>().Banners, [&](const ScheduledBanner& banner) {
        const int gacha = TargetOf(banner.CustomHref, "scene:GachaTop,");
        const int notice = TargetOf(banner.CustomHref, "info:");
        const auto isNamed = [notice](const Notice& each) { return each.Id % IdsPerTurn == notice; };
        return (gacha == 0 || CanDraw(call, gacha)) && (notice == 0 || std::ranges::any_of(notices, isNamed));
    });
}

const RecordTable<Notice>& Notice::Describe()
{
    static const RecordTable<Notice> table{
        "Notice",
        BaseRecord<Information>(),
        {"EventId", &Notice::EventId},
        {"LoginBonusId", &Notice::LoginBonusId},
        {"EndDate", &Notice::EndDate},
        {"IsForced", &Notice::IsForced},
        {"Paragraphs", &Notice::Paragraphs},
    };
    return table;
}

void Notice::OnAfterDeserialize()
{
    if (!Paragraphs.empty())
        Content = fmt::to_string(fmt::join(Paragraphs, "\n\n"));
}

const RecordTable<NoticeBoard>& NoticeBoard::Describe()
{
    static const RecordTable<NoticeBoard> table{"NoticeBoard", {"Notices", &NoticeBoard::Notices}};
    return table;
}

std::vector<Notice> NoticeBoard::For(Call& call)
{
    const auto isOfUse = [&](const Notice& notice) {
        const bool isOfOneGacha =
            notice.Category == Shared::Objects::InformationCategory::Gacha && notice.TargetMasterId != 0;
        return (!isOfOneGacha || CanDraw(call, notice.TargetMasterId))
               && (notice.LoginBonusId == 0 || !call.HasUser() || HasLoginBonusLeft(call, notice.LoginBonusId));
    };
    std::vector<Notice> shown = ShownAt(call.Now(), ServerContent<NoticeBoard>().Notices, isOfUse);
    std::ranges::stable_sort(shown, std::greater(), &Notice::StartDate);
    return shown;
}

std::optional<Notice> NoticeBoard::Find(std::int64_t id, Date time)
{
    const auto& notices = ServerContent<NoticeBoard>().Notices;
    const auto found = std::ranges::find(notices, id % IdsPerTurn, &Notice::Id);
    std::optional<Notice> notice;
    if (found != notices.end())
        notice = Dated(*found);
    return notice && notice->StartDate <= time ? notice : std::nullopt;
}

} // namespace Server
