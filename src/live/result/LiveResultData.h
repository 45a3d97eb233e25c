#pragma once

#include "shared/services/LiveRecords.h"

class LiveModel;
class LiveStartInfo;
struct EventMaster;
struct MultiScoreData;

// A finished live, with what the server has made of it and what held before. All result pages show the same one.
struct LiveResultData {
    // Sends the result and writes the reply into the player's record, but for levels and affection: those wait for the
    // page that shows them grow. When the call fails, nothing is written. A live without a play gets a made-up result.
    static Task<std::shared_ptr<LiveResultData>> CreateAsync(std::shared_ptr<::LiveStartInfo> liveStartInfo,
                                                             std::shared_ptr<::LiveModel> liveModel,
                                                             std::shared_ptr<MultiScoreData> multiScore,
                                                             Shared::Services::LiveFinishRequest request);
    // For a session that has had a finish call of its own.
    static std::shared_ptr<LiveResultData> CreateFromDJSimulator(Shared::Services::LiveResult result, bool isRehearsal);
    // From the player's record, which stays as it is.
    static std::shared_ptr<LiveResultData> CreateMock();

    bool IsMedley() const;
    bool IsMyDJBoothMedley() const;

    std::shared_ptr<::LiveStartInfo> LiveStartInfo;
    std::shared_ptr<::LiveModel> LiveModel;
    std::optional<Shared::Services::LiveFinishRequest> LiveFinishRequest;
    Shared::Services::LiveResult LiveResult;

    // Of the first chart and its song, before this live.
    int PrevMusicRating = 0;
    int PrevTotalRating = 0;
    Shared::Objects::ClearRank PrevClearRank{};

    std::shared_ptr<MultiScoreData> MultiScore;  // null outside rooms
    const EventMaster* StockUseMaster = nullptr; // the event whose stock has paid for the boost; null when stamina has
};
