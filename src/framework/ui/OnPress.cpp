#include "framework/ui/OnPress.h"

#include "assets/sound/SoundPlayer.h"

Subscription OnPress(Owner* owner, Ref<Button> button, PressHandler handler, OutgameSE sound)
{
    return button->OnClick.Add(owner, [handler = std::move(handler), sound] {
        SoundPlayer::SE().Play(sound);
        handler();
    });
}
