#pragma once

#include "shared/services/LiveRecords.h"

class LiveModel;
class LiveStartInfo;
struct EventMaster;
struct MultiScoreData;

// A finished live: how it was played, what the server has replied, and the player's former results to compare with. All
// result pages share one object.
struct LiveResultData {
    // Reports the live to the server and merges the reply into Player::Data. The player's level, the cards' affection
    // and the bands' levels are left out: the experience page stores them, because it shows how they grow. When the
    // call fails, nothing is stored. A live that was never opened on the server gets a made-up result.
    static Task<std::shared_ptr<LiveResultData>> CreateAsync(std::shared_ptr<::LiveStartInfo> liveStartInfo,
                                                             std::shared_ptr<::LiveModel> liveModel,
                                                             std::shared_ptr<MultiScoreData> multiScore,
                                                             Shared::Services::LiveFinishRequest request);
    // For a session of the DJ simulator, which has reported itself to the server with a call of its own.
    static std::shared_ptr<LiveResultData> CreateFromDJSimulator(Shared::Services::LiveResult result, bool isRehearsal);
    // Makes up a result from the player's cards and levels, without changing them.
    static std::shared_ptr<LiveResultData> CreateMock();

    bool IsMedley() const;
    bool IsMyDJBoothMedley() const;

    std::shared_ptr<::LiveStartInfo> LiveStartInfo;
    std::shared_ptr<::LiveModel> LiveModel;
    std::optional<Shared::Services::LiveFinishRequest> LiveFinishRequest;
    Shared::Services::LiveResult LiveResult;

    // How things stood before this live: the rating of the first chart's song, the player's total rating, and the clear
    // rank of the first chart. After a medley, PrevClearRank is not set.
    int PrevMusicRating = 0;
    int PrevTotalRating = 0;
    Shared::Objects::ClearRank PrevClearRank{};

    std::shared_ptr<MultiScoreData> MultiScore;  // null after a solo live, and when the room was lost during the live
    const EventMaster* StockUseMaster = nullptr; // the event whose items paid for the boost; null when stamina did
};
