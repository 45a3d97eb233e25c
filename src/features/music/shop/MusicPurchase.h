#pragma once

#include "engine/tasks/Task.h"

struct MusicMaster;
struct StockMaster;

// Buying a song for oneself.
namespace MusicPurchase {

// One of the player's own medals, or else one that could have been given away.
const StockMaster* MedalFor(const MusicMaster* music);
// Asks, buys, calls `onBuy`, and tells the player. True when the song's dialog has no more use.
Task<bool> OfferAsync(const MusicMaster* music, const StockMaster* medal, std::function<void()> onBuy);

} // namespace MusicPurchase
