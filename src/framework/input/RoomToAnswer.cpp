#include "framework/input/RoomToAnswer.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "framework/popup/PopupObserver.h"

RoomToAnswer::RoomToAnswer(Question question)
    : _question(question),
      _isShown(question == Question::InSight),
      _patienceSeconds(_isShown ? 0 : 0.5),
      _lastFree(Clock::RealTime())
{
    if (question == Question::InPopups) {
        ++_countForPopups;
        const auto& observer = Orvel::Popup::PopupObserver::Instance();
        observer.OnShowPopup().Subscribe(&_owner, [this](auto) { _isShown = true; });
        // Between two messages nothing keeps touches from the screen but the blocks.
        observer.OnHidePopup().Subscribe(&_owner, [this](auto) { _isShown = false; });
    }
    Frame::Hook(FrameStep::Early, &_owner, [this] { Look(); });
}

RoomToAnswer::~RoomToAnswer()
{
    if (_question == Question::InPopups)
        --_countForPopups;
}

void RoomToAnswer::Look()
{
    if (!_isShown || !InputBlockController::IsBlocking())
        _lastFree = Clock::RealTime();
    else if (Clock::RealTime() - _lastFree > _patienceSeconds)
        _othersBlocks.emplace_back(InputBlockController::SetAside());
}
