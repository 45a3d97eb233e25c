#pragma once

struct CardMaster;
struct StockMaster;

// How an item of experience stands to the card that it is used on, from the best fit to the worst.
enum class UpgradeItemType { SameRarity, SameCharacter, Normal, NotMatched };

// What items do in training. The client's preview and the server go by these.
namespace Shared::Logic::UpgradeItems {

UpgradeItemType TypeOf(const StockMaster* item, const CardMaster* card);

// An item that is made for the card's rarity or character counts `buffMultiplier` times.
int ExpOf(const StockMaster* item, const CardMaster* card, int buffMultiplier);

bool CanLimitBreak(const StockMaster* item, const CardMaster* card);
bool CanRaiseParameters(const StockMaster* item, int characterId);

} // namespace Shared::Logic::UpgradeItems
