#include "server/services/HomeContent.h"

#include "core/RecordTable.h"

#include <fmt/ranges.h>

namespace Server {

const RecordTable<ScheduledBanner>& ScheduledBanner::Describe()
{
    static const RecordTable<ScheduledBanner> table{
        "ScheduledBanner",
        BaseRecord<HomeBanner>(),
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

const RecordTable<Notice>& Notice::Describe()
{
    static const RecordTable<Notice> table{
        "Notice",
        BaseRecord<Information>(),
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

std::vector<const Notice*> NoticeBoard::At(Date time)
{
    std::vector<const Notice*> shown;
    for (const Notice& notice : ServerContent<NoticeBoard>().Notices)
        if (notice.StartDate <= time && time <= notice.EndDate)
            shown.push_back(&notice);
    std::ranges::stable_sort(shown, std::greater(), &Notice::StartDate);
    return shown;
}

} // namespace Server
