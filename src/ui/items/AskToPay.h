#pragma once

#include "ui/items/ConsumeStockPopup.h"

#include <functional>

struct PaymentOptions {
    CommonTextType Decline = CommonTextType::Cancel;
    PopupText Agree = "OK";
    // From a room there is no way to the shop.
    bool IsMultiLiveNow = false;
    // Asked before the player is taken to the shop; false keeps him here.
    std::function<Task<bool>()> MayLeave{};
};

// The one way to ask for a payment. Who has too little is told so instead, and may go to the diamond shop. The spending
// itself is the caller's:
//
//     const ConsumeStockPopupModel question(text, stock, amount);
//     if ((co_await AskToPayAsync(question, {.Agree = CommonTextType::Recover})).ok)
//         co_await UnlessRefused(Merged(service.RecoveryAsync(id)));
Task<ConsumeStockPopup::Result> AskToPayAsync(ConsumeStockPopupModel question, PaymentOptions options = {});
