#pragma once

#include "core/Record.h"
#include "shared/objects/Card.h"
#include "shared/objects/ClearInfo.h"
#include "shared/objects/Voltage.h"
#include "shared/services/LiveRecords.h"

namespace Shared::Objects {

struct RoomUser {
    std::int64_t Id = 0;
    std::string Name;
    std::shared_ptr<Objects::Card> Card;
    std::vector<int> Honors;
    Date JoinAt;
    bool IsPlaying = false;
    int ClothesCardId = 0; // the card whose costume the character wears; below 1: the costume of Card

    static const RecordTable<RoomUser>& Describe();
};

struct RoomInfo {
    int RoomId = 0; // the id of a MultiRoomMaster, which describes a kind of room
    std::string Key;
    std::string Comment;

    static const RecordTable<RoomInfo>& Describe();
};

// Pushed to each member whose live starts.
struct MultiLiveStartResponse {
    std::int64_t PlayIdx = 0;
    OrderedMap<std::int64_t, Voltage> Voltages;            // by user id
    OrderedMap<std::int64_t, OrderedMap<int, int>> Stocks; // the members' new amounts, by user id and then by stock id
    int DelayMilliseconds = 0;                             // the interval at which each member reports the score
    OrderedMap<std::int64_t, int> AssistStatuses;          // by user id

    static const RecordTable<MultiLiveStartResponse>& Describe();
};

} // namespace Shared::Objects

namespace Shared::StreamingHub {

struct MultiLiveSelectMusicInfo {
    std::int64_t UserId = 0;
    int MusicId = 0;
    bool IsDelegation = false; // true: the member left the choice to the game, or did not choose in time

    static const RecordTable<MultiLiveSelectMusicInfo>& Describe();
};

// A member's result, which is sent to the other members.
struct MultiLiveResult {
    Services::LiveFinishRequest LiveFinishRequest;
    Objects::ClearRank ClearRank{};

    static const RecordTable<MultiLiveResult>& Describe();
};

} // namespace Shared::StreamingHub
