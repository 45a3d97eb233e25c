#pragma once

#include "server/system/ServerContent.h"
#include "shared/objects/Information.h"
#include "shared/services/HomeRecords.h"

#include <optional>

namespace Server {

class Call;

// A banner of the home screen, and when it hangs there: for as long as the player can have something from the draw or
// the notice to which it leads.
struct ScheduledBanner : Shared::Objects::HomeBanner {
    int EventId = 0; // then it hangs as long as that event lasts
    Date StartDate;
    Date EndDate = Date::Max();

    static const RecordTable<ScheduledBanner>& Describe();
};

struct HomeContent {
    static constexpr const char* FileName = "Home.json";

    int LikesPerDay = 0;
    std::vector<ScheduledBanner> Banners;

    static std::vector<ScheduledBanner> BannersFor(Call& call);

    static const RecordTable<HomeContent>& Describe();
};

// A notice as its author writes it. One about a draw is up as long as the player can draw.
struct Notice : Shared::Objects::Information {
    int EventId = 0;      // then it is up as long as that event can be played, and new in each of its turns
    int LoginBonusId = 0; // then it is up as long as that sheet has room
    Date EndDate = Date::Max();
    bool IsForced = false; // opens by itself until it has been read
    std::vector<std::string> Paragraphs;

    void OnAfterDeserialize();

    static const RecordTable<Notice>& Describe();
};

struct NoticeBoard {
    static constexpr const char* FileName = "Notices.json";

    std::vector<Notice> Notices;

    // Those that are up for the caller, the newest first. Nobody need be logged in.
    static std::vector<Notice> For(Call& call);
    // Also one that has been taken down since; null for one that was never up.
    static std::optional<Notice> Find(std::int64_t id, Date time);

    static const RecordTable<NoticeBoard>& Describe();
};

} // namespace Server
