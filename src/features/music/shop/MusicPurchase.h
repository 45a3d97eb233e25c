#pragma once

#include "engine/tasks/Task.h"

struct MusicMaster;
struct StockMaster;

// Buying a song for oneself.
namespace MusicPurchase {

// Returns the medal that pays for the song. Medals that only buy songs for oneself are used first. If the player has
// none of them left, returns the medal that also buys gifts.
const StockMaster* MedalFor(const MusicMaster* music);
// Asks the player to confirm, buys the song, and calls `onBuy`. If a friend has already sent the song as a gift, offers
// to open the home screen instead, where the player gets the gift. Returns true if the song was bought or the home
// screen opens. The caller can then close the popup with the song's details.
Task<bool> OfferAsync(const MusicMaster* music, const StockMaster* medal, std::function<void()> onBuy);

} // namespace MusicPurchase
