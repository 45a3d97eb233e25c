#pragma once

#include "core/Record.h"
#include "shared/objects/UserProfile.h"

namespace Shared::Services {

// A player's songs and wishes.
struct MusicOwnedResponse {
    std::vector<int> MusicIds;
    std::vector<int> Wishlists;

    static const RecordTable<MusicOwnedResponse>& Describe();
};

// Gives a song to another player.
struct MusicPresentRequest {
    std::int64_t TargetUserId = 0;
    int MusicId = 0;
    int StampId = 0; // 0: none

    static const RecordTable<MusicPresentRequest>& Describe();
};

// A song that was received as a gift.
struct MusicPresent {
    std::int64_t PresentId = 0;
    int MusicId = 0;
    std::shared_ptr<Objects::UserProfile> SentUserProfile; // null for a gift of the game's operator
    std::string Message;
    int StampId = 0;
    Date PresentedDateTime;
    std::optional<Date> ReceivedDateTime;

    static const RecordTable<MusicPresent>& Describe();
};

// The hidden song that a medley's songs reveal.
struct HiddenMusicInfo {
    int Id = 0;
    std::string Message;

    static const RecordTable<HiddenMusicInfo>& Describe();
};

// What the key of a song's sound is made from.
struct MusicEncryptInfo {
    std::uint64_t Source = 0;
    int Round = 0;

    std::uint64_t GetKey() const;

    static const RecordTable<MusicEncryptInfo>& Describe();
};

} // namespace Shared::Services
