#include "server/services/HomeContent.h"

#include "core/RecordTable.h"
#include "master/events/EventMaster.h"

#include <fmt/ranges.h>

namespace Server {
namespace {

// With the dates of this turn of its event.
template <class Hanging> Hanging Dated(Hanging hanging)
{
    if (hanging.EventId != 0) {
        const EventMaster* event = EventMaster::Get(hanging.EventId);
        hanging.StartDate = event->StartDate;
        hanging.EndDate = event->EndDate;
    }
    return hanging;
}

template <class Hanging> std::vector<Hanging> ThoseUpAt(Date time, const std::vector<Hanging>& all)
{
    std::vector<Hanging> up;
    for (const Hanging& each : all)
        if (Hanging dated = Dated(each); dated.StartDate <= time && time <= dated.EndDate)
            up.push_back(std::move(dated));
    return up;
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

std::vector<ScheduledBanner> HomeContent::BannersAt(Date time)
{
    return ThoseUpAt(time, ServerContent<HomeContent>().Banners);
}

const RecordTable<Notice>& Notice::Describe()
{
    static const RecordTable<Notice> table{
        "Notice",
        BaseRecord<Information>(),
        {"EventId", &Notice::EventId},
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

std::vector<Notice> NoticeBoard::At(Date time)
{
    std::vector<Notice> shown = ThoseUpAt(time, ServerContent<NoticeBoard>().Notices);
    std::ranges::stable_sort(shown, std::greater(), &Notice::StartDate);
    return shown;
}

std::optional<Notice> NoticeBoard::Find(std::int64_t id, Date time)
{
    const auto& notices = ServerContent<NoticeBoard>().Notices;
    const auto found = std::ranges::find(notices, id, &Notice::Id);
    std::optional<Notice> notice;
    if (found != notices.end())
        notice = Dated(*found);
    return notice && notice->StartDate <= time ? notice : std::nullopt;
}

} // namespace Server
