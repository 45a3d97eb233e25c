#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/UserProfile.h"

struct MusicMaster;

namespace MusicGift {

using Receiver = std::shared_ptr<Shared::Objects::UserProfile>;

// Lets the player choose one of their friends who do not have the song yet. Returns null when the player cancels.
Task<Receiver> ChooseReceiverAsync(const MusicMaster* music);
Task<Receiver> FindReceiverAsync(std::int64_t userId);
// Asks the player to confirm, sends the song, and tells the player whether that worked. `onOwned` is called when the
// receiver has the song, whether through this gift or from before.
Task<> OfferAsync(const MusicMaster* music, Receiver receiver, std::function<void()> onOwned);

} // namespace MusicGift
