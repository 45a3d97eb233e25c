#pragma once

#include "net/UnlessRefused.h"
#include "ui/items/ConsumeStockPopup.h"

struct GachaDrawMaster;
struct StockMaster;

// The one place where a draw is paid for and sent. What it starts finishes also when the screen that has asked goes.
class GachaDrawHelper {
public:
    // `rouletteIds`: the roulette slots that were won before this draw. `drawnCount`: what of its limit is used.
    static Task<> ConfirmAndExecuteAsync(const GachaDrawMaster* draw, std::vector<int> rouletteIds, int drawnCount);
    // Keeps one of an audition's sets of candidates, and goes back to the gacha screen.
    static Task<> ConfirmSelectAuditionAndExecuteAsync(const GachaDrawMaster* draw, int sequence,
                                                       std::function<void()> onExecuted = {});

    // What it takes: drawing candidates is free, and keeping some costs what the table says.
    static std::pair<const StockMaster*, int> GetStockConsumeData(const GachaDrawMaster* draw, bool isSelectAudition);

    // Why the server may turn down a draw, or what belongs to one, and what the player reads then.
    static std::vector<Refusal> Refusals();

private:
    static Task<ConsumeStockPopup::Result> ConfirmAsync(const GachaDrawMaster* draw, bool isSelectAudition,
                                                        int drawnCount = 0);
};
