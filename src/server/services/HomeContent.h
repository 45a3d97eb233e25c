#pragma once

#include "server/system/ServerContent.h"
#include "shared/objects/Information.h"
#include "shared/services/HomeRecords.h"

#include <optional>

namespace Server {

class Call;

// A banner of the home screen, and when it is shown. A banner that leads to a gacha is shown only while the player can
// draw from the gacha. A banner that leads to a notice is shown only while the player can see the notice.
struct ScheduledBanner : Shared::Objects::HomeBanner {
    int EventId = 0; // if set, the banner is shown while this event lasts, and the two dates below are ignored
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

// A notice as its author writes it. A notice about a gacha is shown only as long as the player can draw from it.
struct Notice : Shared::Objects::Information {
    // If set, the notice is shown while this event can be played, and is unread again in each of its turns.
    int EventId = 0;
    int LoginBonusId = 0; // if set, the notice is shown until the player has filled this login bonus's sheet
    Date EndDate = Date::Max();
    bool IsForced = false; // opens by itself until it has been read
    std::vector<std::string> Paragraphs;

    void OnAfterDeserialize();

    static const RecordTable<Notice>& Describe();
};

struct NoticeBoard {
    static constexpr const char* FileName = "Notices.json";

    std::vector<Notice> Notices;

    // Returns the notices that the caller can see now, the newest first. Works without a login.
    static std::vector<Notice> For(Call& call);
    // Returns the notice with this id, even if it is no longer shown. Empty if there is none, or if it is not out yet.
    static std::optional<Notice> Find(std::int64_t id, Date time);

    static const RecordTable<NoticeBoard>& Describe();
};

} // namespace Server
