#pragma once

#include "net/UnlessRefused.h"
#include "ui/items/ConsumeStockPopup.h"

struct GachaDrawMaster;
struct StockMaster;

// Asks the player to pay for a draw, and then requests the draw from the server. Every draw goes through this class. A
// draw that has begun is completed even if the screen that asked for it is closed.
class GachaDrawHelper {
public:
    // `rouletteIds` are the ids of the effects that the player won at the gacha's roulette before this draw.
    // `drawnCount` tells how often this draw has been made already. It only matters if the number of draws is limited.
    static Task<> ConfirmAndExecuteAsync(const GachaDrawMaster* draw, std::vector<int> rouletteIds, int drawnCount);
    // Asks the player whether to keep one of the candidates of an audition. `sequence` is the index of this candidate.
    // When the server has accepted, calls `onExecuted`, shows the candidate's cards, and then returns to the gacha
    // screen.
    static Task<> ConfirmSelectAuditionAndExecuteAsync(const GachaDrawMaster* draw, int sequence,
                                                       std::function<void()> onExecuted = {});

    // Returns what the player pays with, and how much. In an audition, drawing candidates is free. The player only pays
    // for keeping one of them, and `isSelectAudition` asks for this price.
    static std::pair<const StockMaster*, int> GetStockConsumeData(const GachaDrawMaster* draw, bool isSelectAudition);

    // Messages for some of the reasons for which the server may refuse a draw or a related request. For the other
    // reasons, the player sees a standard text.
    static std::vector<Refusal> Refusals();

private:
    static Task<ConsumeStockPopup::Result> ConfirmAsync(const GachaDrawMaster* draw, bool isSelectAudition,
                                                        int drawnCount = 0);
};
