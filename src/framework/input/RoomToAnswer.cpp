#include "framework/input/RoomToAnswer.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/tasks/Waits.h"
#include "framework/popup/PopupObserver.h"

RoomToAnswer::RoomToAnswer() : _lastFree(Clock::RealTime())
{
    ++_count;
    const auto& observer = Orvel::Popup::PopupObserver::Instance();
    observer.OnShowPopup().Subscribe(&_owner, [this](Ref<Component> popup) { _popups.push_back(popup); });
    // One that was open before may still be closing under the question.
    observer.OnHidePopup().Subscribe(&_owner, [this](Ref<Component> popup) { std::erase(_popups, popup); });
    Frame::Hook(FrameStep::Early, &_owner, [this] { Look(); });
}

Task<> RoomToAnswer::EndOfQuestions(Owner* owner)
{
    return Until(owner, [] { return !Exists() && !InputBlockController::IsBlocking(); });
}

void RoomToAnswer::Look()
{
    constexpr double PatienceSeconds = 0.5;
    // Between two messages nothing keeps touches from the screen but the blocks.
    const bool isShown = std::ranges::any_of(_popups, [](const auto& popup) { return !!popup; });
    if (!isShown || !InputBlockController::IsBlocking())
        _lastFree = Clock::RealTime();
    else if (Clock::RealTime() - _lastFree > PatienceSeconds)
        _othersBlocks.emplace_back(InputBlockController::SetAside());
}
