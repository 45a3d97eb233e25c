#pragma once

#include <array>

#include "core/Record.h"
#include "shared/objects/ClearInfo.h"
#include "shared/objects/UserProfile.h"

struct MusicMaster;

namespace Shared::Services {

// One set list of a DJ booth.
struct DJBoothMedley {
    static constexpr std::array<int, 4> BlanktMusicIds{};

    std::string Title;
    std::vector<int> MusicIds; // by slot; 0 is a blank one
    bool IsActive = false;     // open to visitors
    int SetlistId = 0;

    static DJBoothMedley Create(std::string title, std::optional<std::vector<int>> musicIds, bool isActive,
                                int setlistId);

    // One for each slot; null where it is blank or the song is unknown.
    std::vector<const MusicMaster*> GetMusics() const;
    bool IsValidMedley() const;
    // Client only. True when the set list can be played now; songs that the player lacks are shown to them and
    // offered for sale. `onBuy` tells of a purchase in the song's dialog, `onSceneChanged` of leaving for a shop.
    Task<bool> CheckOwnedMusicAsync(std::string buttonName, std::function<void()> onBuy = {},
                                    std::function<void()> onSceneChanged = {}) const;

    static const RecordTable<DJBoothMedley>& Describe();
};

// An entry of a club's guest book.
struct DJBoothScoreLog {
    std::string SetlistTitle;
    std::shared_ptr<Objects::UserProfile> Profile;
    std::vector<int> ChartIds;
    std::shared_ptr<Objects::ClearInfo> ClearInfo;
    int StampId = 0;
    Date CreatedAt;
    std::string Comment;
    std::int64_t Id = 0;

    static const RecordTable<DJBoothScoreLog>& Describe();
};

// A club's guest book.
struct ScoreLogResponse {
    std::vector<DJBoothScoreLog> Logs;
    Date NewBorder; // later entries are marked new

    static const RecordTable<ScoreLogResponse>& Describe();
};

} // namespace Shared::Services
