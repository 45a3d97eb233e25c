#include "features/stamps/StampSelectWindow.h"

#include "assets/sound/SoundPlayer.h"
#include "features/stamps/StampSelectView.h"
#include "framework/appbase/AndroidBackKey.h"

REGISTER_COMPONENT(StampSelectWindow, SlidingWindow);

void StampSelectWindow::Initialize()
{
    _selectView->Initialize();
    OnPushOpenButton().Add(this, [this] {
        SoundPlayer::SE().Play(OutgameSE::OK);
        Toggle();
    });
    OnSelected().Subscribe(this, [this] { Close(); });
}

void StampSelectWindow::Toggle()
{
    SlidingWindow::Toggle();
    if (!IsOpenAfterSlide())
        return;
    const auto fold = [this] {
        SoundPlayer::SE().Play(OutgameSE::Cancel);
        Close();
        return true;
    };
    AndroidBackKey::RegisterCallback(fold, [self = Ref(this)] { return !self || !self->IsOpenAfterSlide(); });
}

const Stream<const StampMaster*>& StampSelectWindow::OnSelected() const
{
    return _selectView->OnSelected();
}
