#pragma once

#include "shared/services/LiveRecords.h"

class LiveModel;
class LiveStartInfo;
struct EventMaster;
struct MultiScoreData;

// A finished live: how it was played, the server's reply, and the player's earlier results for comparison. All result
// pages share one object.
struct LiveResultData {
    // Reports the live to the server, and stores the reply in Player::Data. The player's level, the cards' affection
    // and the bands' levels are stored later, by the experience page, which shows how they grow. When the call fails,
    // nothing is stored. If the live was never started on the server, the result is made up.
    static Task<std::shared_ptr<LiveResultData>> CreateAsync(std::shared_ptr<::LiveStartInfo> liveStartInfo,
                                                             std::shared_ptr<::LiveModel> liveModel,
                                                             std::shared_ptr<MultiScoreData> multiScore,
                                                             Shared::Services::LiveFinishRequest request);
    // Creates the result of a DJ simulator session. The session has already been reported to the server, with a call of
    // its own.
    static std::shared_ptr<LiveResultData> CreateFromDJSimulator(Shared::Services::LiveResult result, bool isRehearsal);
    // Makes up a result from the player's cards and levels, without changing them.
    static std::shared_ptr<LiveResultData> CreateMock();

    bool IsMedley() const;
    bool IsMyDJBoothMedley() const;

    std::shared_ptr<::LiveStartInfo> LiveStartInfo;
    std::shared_ptr<::LiveModel> LiveModel;
    std::optional<Shared::Services::LiveFinishRequest> LiveFinishRequest;
    Shared::Services::LiveResult LiveResult;

    // The values before this live: the rating of the first chart's song, the player's total rating, and the clear rank
    // of the first chart. PrevClearRank is not set for a medley.
    int PrevMusicRating = 0;
    int PrevTotalRating = 0;
    Shared::Objects::ClearRank PrevClearRank{};

    // Null after a solo live, and if the connection to the room was lost during the live.
    std::shared_ptr<MultiScoreData> MultiScore;
    // The event whose items were spent for the live. Null if stamina was spent.
    const EventMaster* StockUseMaster = nullptr;
};
