#include "features/events/EventTermFilters.h"

#include "engine/streams/Subject.h"
#include "framework/appbase/Popup.h"
#include "shared/helpers/CommonTexts.h"

namespace EventMasterExtensions {

bool TermGuard::operator()() const
{
    if (!Master || (During == Term::PointAggregation ? IsPointAggregateTerm(Master) : Master->IsValidTerm()))
        return true;

    Popup().ShowOkPopupAsync(OverrideMessage.value_or(GetText(CommonTextType::EventEnded))).Forget();
    if (OnInvalidMessage)
        OnInvalidMessage();
    return false;
}

// Returns a stream that emits at each click. The stream works until `click` is destroyed or cleared.
static Stream<> ClicksOf(Event<>& click)
{
    const auto clicks = std::make_shared<Subject<>>();
    click.Add(Owner::Program(), [clicks] { clicks->Emit(); });
    return *clicks;
}

Stream<> PointAggregateTermFilter(Event<>& click, const EventMaster* master, std::function<void()> onInvalidMessage,
                                  std::optional<std::string> overrideMessage)
{
    return PointAggregateTermFilter(ClicksOf(click), master, std::move(onInvalidMessage), std::move(overrideMessage));
}

Stream<> TermFilter(Event<>& click, const EventMaster* master, std::function<void()> onInvalidMessage,
                    std::optional<std::string> overrideMessage)
{
    return TermFilter(ClicksOf(click), master, std::move(onInvalidMessage), std::move(overrideMessage));
}

} // namespace EventMasterExtensions
