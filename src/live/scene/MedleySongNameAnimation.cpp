#include "live/scene/MedleySongNameAnimation.h"

#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"
#include "live/scene/MakeGlyphs.h"
#include "master/music/MusicMaster.h"

REGISTER_COMPONENT(MedleySongNameAnimation);

Task<> MedleySongNameAnimation::PrepareAsync(std::vector<const MusicMaster*> musics)
{
    for (const MusicMaster* music : musics) {
        _musicName->SetText(music->GetNameOrHiddenString());
        MakeGlyphs(GetNode());
        const auto jacket = co_await Outcome(music->GetTextureAsync(true));
        _jackets[music] = jacket ? *jacket : nullptr;
    }
}

Task<> MedleySongNameAnimation::PlayAsync(const MusicMaster* master)
{
    _musicName->SetText(master->GetNameOrHiddenString());
    _jacketImage->SetTexture(_jackets[master]);
    _songNameAnimation->Stop();
    co_await _songNameAnimation->PlayToEnd();
    SetActive(false);
}
