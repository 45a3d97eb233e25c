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
    std::vector<int> MusicIds; // one for each slot; 0 when the slot is empty
    bool IsActive = false;     // open to visitors
    int SetlistId = 0;

    static DJBoothMedley Create(std::string title, std::optional<std::vector<int>> musicIds, bool isActive,
                                int setlistId);

    // Returns one song for each slot; null when the slot is empty or the tables do not have the song.
    std::vector<const MusicMaster*> GetMusics() const;
    bool IsValidMedley() const;
    // Only the client has this function. Returns whether the set list can be played now. If the player lacks some of
    // its songs, shows them in a popup that offers to buy those for sale, and returns false, even after a purchase.
    // `buttonName` is the text of the button that the player has pressed. `onBuy` is called when the player buys a song
    // without leaving the screen, and `onSceneChanged` when the player leaves for a shop.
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

// The guest book of a club. It tells who has played the club's set lists, and with which results.
struct ScoreLogResponse {
    std::vector<DJBoothScoreLog> Logs;
    Date NewBorder; // the screen marks entries as new if they were created after this date

    static const RecordTable<ScoreLogResponse>& Describe();
};

} // namespace Shared::Services
