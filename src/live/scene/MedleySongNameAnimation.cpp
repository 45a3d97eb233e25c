#include "live/scene/MedleySongNameAnimation.h"

#include "engine/graphics/TextureImage.h"
#include "engine/graphics/WarmUp.h"
#include "engine/motion/ClipPlayer.h"
#include "master/music/MusicMaster.h"

REGISTER_COMPONENT(MedleySongNameAnimation);

Task<> MedleySongNameAnimation::PrepareAsync(std::vector<const MusicMaster*> musics)
{
    for (const MusicMaster* music : musics) {
        const auto jacket = co_await Outcome(music->GetTextureAsync(true));
        _jackets[music] = jacket ? *jacket : nullptr;
        Show(music);
        co_await WarmUpAsync({GetNode()}, WithInactive);
    }
}

void MedleySongNameAnimation::Show(const MusicMaster* music)
{
    _musicName->SetText(music->GetNameOrHiddenString());
    _jacketImage->SetTexture(_jackets[music]);
}

Task<> MedleySongNameAnimation::PlayAsync(const MusicMaster* master)
{
    Show(master);
    _songNameAnimation->Stop();
    co_await _songNameAnimation->PlayToEnd();
    SetActive(false);
}
