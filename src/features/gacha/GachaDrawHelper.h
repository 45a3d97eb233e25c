#pragma once

#include "net/UnlessRefused.h"
#include "ui/items/ConsumeStockPopup.h"

struct GachaDrawMaster;
struct StockMaster;

// Asks the player to pay for a draw and sends it to the server. Every draw goes through this class. A draw that has
// begun is completed even if the screen that asked for it is closed.
class GachaDrawHelper {
public:
    // `rouletteIds` are the roulette slots that the player won before this draw. `drawnCount` tells how many of the
    // draws that its limit allows have been made already.
    static Task<> ConfirmAndExecuteAsync(const GachaDrawMaster* draw, std::vector<int> rouletteIds, int drawnCount);
    // Lets the player keep one of the sets of candidates that were drawn in an audition, and then returns to the gacha
    // screen. `sequence` is the index of that set. `onExecuted` is called when the server has agreed.
    static Task<> ConfirmSelectAuditionAndExecuteAsync(const GachaDrawMaster* draw, int sequence,
                                                       std::function<void()> onExecuted = {});

    // Returns what the player pays with, and how much. In an audition, drawing candidates is free, and the price in the
    // table is for keeping a set of them.
    static std::pair<const StockMaster*, int> GetStockConsumeData(const GachaDrawMaster* draw, bool isSelectAudition);

    // The reasons for which the server may refuse a draw, or a request that belongs to one, with the message for each.
    static std::vector<Refusal> Refusals();

private:
    static Task<ConsumeStockPopup::Result> ConfirmAsync(const GachaDrawMaster* draw, bool isSelectAudition,
                                                        int drawnCount = 0);
};
