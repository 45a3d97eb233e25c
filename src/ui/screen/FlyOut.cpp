#include "ui/screen/FlyOut.h"

#include "assets/sound/SoundPlayer.h"
#include "framework/appbase/AndroidBackKey.h"

void FlyOut::Toggle(Ref<Node> panel)
{
    panel->SetActive(!panel->IsActive());
    if (!panel->IsActive())
        return;
    const auto fold = [panel] {
        SoundPlayer::SE().Play(OutgameSE::Cancel);
        panel->SetActive(false);
        return true;
    };
    AndroidBackKey::RegisterCallback(fold, [panel] { return !panel || !panel->IsActive(); });
}
