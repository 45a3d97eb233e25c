#pragma once

#include "engine/tasks/Task.h"

struct MusicMaster;
struct StockMaster;

// Buying a song for oneself.
namespace MusicPurchase {

// Returns the medal that pays for the song. One kind of medal only buys songs for oneself, and is used first. If the
// player has none left, this is the kind that also buys gifts.
const StockMaster* MedalFor(const MusicMaster* music);
// Asks the player to confirm, buys the song, calls `onBuy`, and tells the player. Returns true when the popup with the
// song's details can be closed.
Task<bool> OfferAsync(const MusicMaster* music, const StockMaster* medal, std::function<void()> onBuy);

} // namespace MusicPurchase
