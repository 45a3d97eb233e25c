#pragma once

#include "engine/streams/Subject.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Shared::StreamingHub {

class IMultiLiveHubReceiver;

// The messages that a room sends to its members. There is one stream for each kind, so that every screen can subscribe
// to just those that it needs.
struct MultiLiveHubReceiver {
    using UserId = std::int64_t;
    using MusicInfos = MultiLivePushes::MusicInfos;

    // Returns a receiver for a new connection to a room. The receiver passes each message of the room on to the Subject
    // in `streams` that has the message's name.
    static std::shared_ptr<IMultiLiveHubReceiver> ForwardingTo(std::shared_ptr<MultiLiveHubReceiver> streams);

    // Forgets what the members chose for the last live. Earlier subscribers receive none of the choices for the next
    // live, so they have to subscribe again.
    void Reset();

    Subject<Objects::RoomUser> OnJoin;
    Subject<UserId> OnLeave;
    Subject<std::pair<UserId, int>> OnReceiveStamp;
    Subject<> OnPrivateRoomOpened;
    Subject<std::pair<Date, MultiLivePushes::Voltages>> OnBeginMusicSelect;
    // Emits three values: the member, the id of the song, and whether the member leaves the choice to the others. In a
    // medley, the last value tells instead whether the song was picked at random. New subscribers first get all choices
    // that were made so far, because some members may choose before the subscriber's screen is open.
    ReplaySubject<std::tuple<UserId, int, bool>> OnSelectMusic;
    // New subscribers also get the last message of this kind, because a slow machine may still be loading the song list
    // when the choice of songs ends.
    ReplaySubject<std::tuple<MusicInfos, Date, MusicInfos>> OnBeginDifficultySelect;
    ReplaySubject<std::pair<UserId, std::vector<int>>> OnSelectDifficulty;
    Subject<std::vector<int>> OnAllUserDifficultySelected; // the ids of the songs, in the order of play
    Subject<Objects::MultiLiveStartResponse> OnBeginLive;
    Subject<std::pair<UserId, Services::ScoreData>> OnReceiveLiveInfo;
    Subject<UserId> OnReceiveFeverAvailable;
    Subject<> OnAllUserFeverAvailable;
    Subject<std::pair<UserId, MultiLiveResult>> OnFinishLive;
    Subject<> OnAllUserLiveEnded;
    Subject<Services::ApiStatusCode> OnHandleError;
};

} // namespace Shared::StreamingHub
