// Defines Option::MigrateAsync(). It is not in Option.cpp, because the framework must not use the popups of the
// settings.

#include "features/options/LatencyAdjustPopup.h"
#include "features/options/items/LatencySteps.h"
#include "framework/appbase/Option.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/popup/OpenPopup.h"

namespace {

// Lets the player measure the latency, and then closes the popup `offer`. If the player cancels the measuring, `offer`
// stays open.
Task<> MeasureLatencyAsync(Ref<SimplePopup> offer, std::shared_ptr<std::string> resultText)
{
    const auto steps = co_await OpenPopupAsync<LatencyAdjustPopup>(LatencySteps::Of(Option::Current().Latency));
    if (!steps)
        co_return;
    Option::Current().Latency = LatencySteps::ToMilliseconds(*steps);
    const std::string number = *steps == 0 ? "0.0" : fmt::format("{:+.1f}", *steps);
    *resultText = CommonTextTypeExtensions::Format(CommonTextType::OptionMigrationLatencyResult, number);
    offer->HideAsync().Forget();
}

} // namespace

Task<> Option::MigrateAsync()
{
    if (!std::exchange(Current()._isEstimated, false))
        co_return;
    Current().Latency = 0;

    const auto resultText = std::make_shared<std::string>();
    const auto offer = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    co_await offer->AddTextAsync(CommonTextType::OptionMigrationLatencyText);
    co_await offer->AddCancelButtonAsync();
    co_await offer->AddButtonAsync(CommonTextType::OptionMigrationLatencyButton,
                                   [offer, resultText] { return MeasureLatencyAsync(offer, resultText); });
    co_await offer->AwaitClosingAsync(offer->ShowAsync());

    Current().Save();
    co_await Popup().ShowOkPopupAsync(*resultText + GetText(CommonTextType::OptionMigrationLatencyAttention));
}
