#pragma once

#include "engine/tasks/Task.h"

struct MusicMaster;
struct StockMaster;

// Buying a song for oneself.
namespace MusicPurchase {

// Returns the medal that pays for the song. This is the kind that only buys songs for oneself or, when the player has
// none left, the kind that also buys gifts.
const StockMaster* MedalFor(const MusicMaster* music);
// Asks the player to confirm, buys the song, calls `onBuy`, and tells the player. Returns true when the popup with the
// song's details can be closed.
Task<bool> OfferAsync(const MusicMaster* music, const StockMaster* medal, std::function<void()> onBuy);

} // namespace MusicPurchase
