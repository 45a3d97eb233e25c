#include "framework/ui/OnPress.h"

#include "assets/sound/SoundPlayer.h"
#include "net/UnlessRefused.h"

void PressHandler::RunOn(Task<> work)
{
    OrExplain(std::move(work)).Forget();
}

Subscription OnPress(Owner* owner, Ref<Button> button, PressHandler handler, OutgameSE sound)
{
    return button->OnClick.Add(owner, [handler = std::move(handler), sound] {
        SoundPlayer::SE().Play(sound);
        handler();
    });
}
