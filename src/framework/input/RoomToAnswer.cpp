#include "framework/input/RoomToAnswer.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "framework/popup/PopupObserver.h"

RoomToAnswer::RoomToAnswer(Question question)
    : _question(question), _patienceSeconds(question == Question::InSight ? 0 : 0.5), _lastFree(Clock::RealTime())
{
    if (question == Question::InPopups) {
        ++_countForPopups;
        const auto& observer = Orvel::Popup::PopupObserver::Instance();
        observer.OnShowPopup().Subscribe(&_owner, [this](Ref<Component> popup) { _popups.push_back(popup); });
        // One that was open before may still be closing under the question.
        observer.OnHidePopup().Subscribe(&_owner, [this](Ref<Component> popup) { std::erase(_popups, popup); });
    }
    Frame::Hook(FrameStep::Early, &_owner, [this] { Look(); });
}

RoomToAnswer::~RoomToAnswer()
{
    if (_question == Question::InPopups)
        --_countForPopups;
}

// Between two messages nothing keeps touches from the screen but the blocks.
bool RoomToAnswer::IsShown() const
{
    return _question == Question::InSight || std::ranges::any_of(_popups, [](const auto& popup) { return !!popup; });
}

void RoomToAnswer::Look()
{
    if (!IsShown() || !InputBlockController::IsBlocking())
        _lastFree = Clock::RealTime();
    else if (Clock::RealTime() - _lastFree > _patienceSeconds)
        _othersBlocks.emplace_back(InputBlockController::SetAside());
}
