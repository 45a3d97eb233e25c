#include "features/stamps/StampSelectWindow.h"

#include "assets/sound/SoundPlayer.h"
#include "features/stamps/StampSelectView.h"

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

const Stream<const StampMaster*>& StampSelectWindow::OnSelected() const
{
    return _selectView->OnSelected();
}
