#pragma once

#include "ui/items/ConsumeStockPopup.h"

#include <functional>

struct PaymentOptions {
    CommonTextType Decline = CommonTextType::Cancel;
    PopupText Agree = "OK";
    // True if the player is in a multiplayer room. The shop cannot be opened from there.
    bool IsMultiLiveNow = false;
    // Called before the shop is opened. If it returns false, the shop is not opened.
    std::function<Task<bool>()> MayLeave{};
};

// Asks the player to agree to a payment. Use it for every payment. If the player has too little, a popup says so
// instead, and for diamonds it offers to open the shop. This function does not spend anything. That is up to the
// caller:
//
//     const ConsumeStockPopupModel question(text, stock, amount);
//     if ((co_await AskToPayAsync(question, {.Agree = CommonTextType::Recover})).ok)
//         co_await UnlessRefused(Merged(service.RecoveryAsync(id)));
Task<ConsumeStockPopup::Result> AskToPayAsync(ConsumeStockPopupModel question, PaymentOptions options = {});
