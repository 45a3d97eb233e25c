#include "framework/input/PopupUnblocker.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/tasks/Waits.h"
#include "framework/popup/PopupObserver.h"

PopupUnblocker::PopupUnblocker() : _lastFree(Clock::RealTime())
{
    ++_count;
    const auto& observer = Orvel::Popup::PopupObserver::Instance();
    observer.OnShowPopup().Subscribe(&_owner, [this](Ref<Component> popup) { _popups.push_back(popup); });
    // The open popups are kept in a list and not just counted, because OnHidePopup() also reports popups that were
    // opened before this object existed.
    observer.OnHidePopup().Subscribe(&_owner, [this](Ref<Component> popup) { std::erase(_popups, popup); });
    Frame::Hook(FrameStep::Early, &_owner, [this] { Look(); });
}

Task<> PopupUnblocker::UntilInputIsFree(Owner* owner)
{
    return Until(owner, [] { return !Exists() && !InputBlockController::IsBlocking(); });
}

void PopupUnblocker::Look()
{
    constexpr double PatienceSeconds = 0.5;
    // Sets blocks aside after half a second, so that the player can answer the visible popup. Time without a visible
    // popup does not count towards the half second. Otherwise the player could use the screen between two popups.
    const bool isShown = std::ranges::any_of(_popups, [](const auto& popup) { return !!popup; });
    if (!isShown || !InputBlockController::IsBlocking())
        _lastFree = Clock::RealTime();
    else if (Clock::RealTime() - _lastFree > PatienceSeconds)
        _othersBlocks.emplace_back(InputBlockController::SetAside());
}
