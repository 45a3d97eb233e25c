#pragma once

#include "core/Hook.h"
#include "engine/tasks/Task.h"

namespace Shared::Objects {
struct Card;
}

struct CardMaster;
struct GachaRouletteMaster;
struct HonorMaster;
struct MusicMaster;
struct StockMaster;

// The popups that a long press on an icon opens. Each hook is supplied by the feature to which the popup belongs.
namespace ItemDetails {

inline Hook<Task<>(const StockMaster*)> ShowStockAsync;
inline Hook<Task<>(const GachaRouletteMaster*, int totalSteps)> ShowRouletteSlotAsync;
inline Hook<Task<>(std::shared_ptr<Shared::Objects::Card>)> ShowCardAsync;
inline Hook<Task<>(const CardMaster*)> ShowCardStackAsync;
inline Hook<Task<>(int clubItemId)> ShowClubItemAsync;
inline Hook<Task<>(const MusicMaster*)> ShowMusicAsync;
inline Hook<Task<>(const HonorMaster*)> ShowHonorAsync;

} // namespace ItemDetails
