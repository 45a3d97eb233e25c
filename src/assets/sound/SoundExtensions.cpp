#include "assets/sound/SoundExtensions.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/scene/Node.h"
#include "engine/widgets/Button.h"

void SoundExtensions::AddSE(Ref<Component> spinner)
{
    for (const Ref<Button>& button : spinner->GetNode()->FindAll<Button>(WithInactive))
        AddSE(button->OnClick);
}

void SoundExtensions::Play(OutgameSE se)
{
    SoundPlayer::SE().Play(se);
}
