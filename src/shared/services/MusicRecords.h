#pragma once

#include "core/Record.h"
#include "shared/objects/UserProfile.h"

namespace Shared::Services {

struct MusicOwnedResponse {
    std::vector<int> MusicIds;
    std::vector<int> Wishlists;

    static const RecordTable<MusicOwnedResponse>& Describe();
};

struct MusicPresentRequest {
    std::int64_t TargetUserId = 0;
    int MusicId = 0;
    int StampId = 0; // 0: no stamp

    static const RecordTable<MusicPresentRequest>& Describe();
};

// A song that the player gets as a gift, at the next visit to the home screen. ReceivedDateTime is absent until then.
struct MusicPresent {
    std::int64_t PresentId = 0;
    int MusicId = 0;
    std::shared_ptr<Objects::UserProfile> SentUserProfile; // null when the gift is from the game's operator
    std::string Message;
    int StampId = 0;
    Date PresentedDateTime;
    std::optional<Date> ReceivedDateTime;

    static const RecordTable<MusicPresent>& Describe();
};

// A hidden song, which the player finds by choosing certain songs for a medley.
struct HiddenMusicInfo {
    int Id = 0;
    std::string Message;

    static const RecordTable<HiddenMusicInfo>& Describe();
};

// The numbers from which the client calculates the key that decrypts a song's sound.
struct MusicEncryptInfo {
    std::uint64_t Source = 0;
    int Round = 0;

    std::uint64_t GetKey() const;

    static const RecordTable<MusicEncryptInfo>& Describe();
};

} // namespace Shared::Services
