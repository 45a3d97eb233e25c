#pragma once

#include "server/system/ServerContent.h"
#include "shared/objects/Information.h"
#include "shared/services/HomeRecords.h"

#include <optional>

namespace Server {

class Call;

// A banner of the home screen, and when it is shown. A banner that leads to a gacha or a notice is shown only as long
// as that still has something for the player.
struct ScheduledBanner : Shared::Objects::HomeBanner {
    int EventId = 0; // if set, the banner is shown as long as this event lasts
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
    int EventId = 0;      // if set, it is shown while this event can be played, and unread again in each of its turns
    int LoginBonusId = 0; // if set, it is shown until the player has filled this login bonus's sheet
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
    // Also finds a notice that is no longer shown. Empty if there is none with this id, or if it is not out yet.
    static std::optional<Notice> Find(std::int64_t id, Date time);

    static const RecordTable<NoticeBoard>& Describe();
};

} // namespace Server
