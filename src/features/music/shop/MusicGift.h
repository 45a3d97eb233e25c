#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/UserProfile.h"

struct MusicMaster;

// Giving a song to another player.
namespace MusicGift {

using Receiver = std::shared_ptr<Shared::Objects::UserProfile>;

// Among the friends who lack the song. Null when the player thinks better of it.
Task<Receiver> ChooseReceiverAsync(const MusicMaster* music);
Task<Receiver> FindReceiverAsync(std::int64_t userId);
// Asks, sends, and tells how it went. `onOwned` is called when the receiver has the song, by this gift or another way.
Task<> OfferAsync(const MusicMaster* music, Receiver receiver, std::function<void()> onOwned);

} // namespace MusicGift
