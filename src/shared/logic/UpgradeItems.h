#pragma once

struct CardMaster;
struct StockMaster;

// How well an item that gives experience fits the card on which it is used. The best fit comes first.
enum class UpgradeItemType { SameRarity, SameCharacter, Normal, NotMatched };

// What items do in training. The client's preview and the server both use these rules.
namespace Shared::Logic::UpgradeItems {

UpgradeItemType TypeOf(const StockMaster* item, const CardMaster* card);

// Returns how much experience the item gives to the card. An item that is made for the card's rarity or character gives
// `buffMultiplier` times as much.
int ExpOf(const StockMaster* item, const CardMaster* card, int buffMultiplier);

bool CanLimitBreak(const StockMaster* item, const CardMaster* card);
bool CanRaiseParameters(const StockMaster* item, int characterId);

} // namespace Shared::Logic::UpgradeItems
