#pragma once

#include "engine/streams/Subject.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Shared::StreamingHub {

class IMultiLiveHubReceiver;

// What a room tells its members, as one stream for each push, so that every screen hears just what it needs.
struct MultiLiveHubReceiver {
    using UserId = std::int64_t;
    using MusicInfos = MultiLivePushes::MusicInfos;

    // What a hub client is connected with, to feed these streams.
    static std::shared_ptr<IMultiLiveHubReceiver> Feeding(std::shared_ptr<MultiLiveHubReceiver> streams);

    // Forgets the picks of the former live. Those who have subscribed to them hear no more.
    void Reset();

    Subject<Objects::RoomUser> OnJoin;
    Subject<UserId> OnLeave;
    Subject<std::pair<UserId, int>> OnReceiveStamp;
    Subject<> OnPrivateRoomOpened;
    Subject<std::pair<Date, MultiLivePushes::Voltages>> OnBeginMusicSelect;
    // The picks are told again to a late subscriber, whose screen may have opened after the first of them.
    ReplaySubject<std::tuple<UserId, int, bool>> OnSelectMusic; // the song, and whether it was left to chance
    // So is the end of the choice of songs, which a slow machine would miss while it loads the list.
    ReplaySubject<std::tuple<MusicInfos, Date, MusicInfos>> OnBeginDifficultySelect;
    ReplaySubject<std::pair<UserId, std::vector<int>>> OnSelectDifficulty;
    Subject<std::vector<int>> OnAllUserDifficultySelected; // the songs in the order of play
    Subject<Objects::MultiLiveStartResponse> OnBeginLive;
    Subject<std::pair<UserId, Services::ScoreData>> OnReceiveLiveInfo;
    Subject<UserId> OnReceiveFeverAvailable;
    Subject<> OnAllUserFeverAvailable;
    Subject<std::pair<UserId, MultiLiveResult>> OnFinishLive;
    Subject<> OnAllUserLiveEnded;
    Subject<Services::ApiStatusCode> OnHandleError;
};

} // namespace Shared::StreamingHub
