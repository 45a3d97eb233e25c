#include "features/multi/picks/MultiMusicRouletteCell.h"

#include "core/Numbers.h"
#include "engine/motion/ClipPlayer.h"
#include "features/multi/MultiLiveConsts.h"
#include "features/profile/HonorIcon.h"
#include "master/music/MusicMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/streaminghub/MultiLiveRecords.h"
#include "ui/cards/CardIcon.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MultiMusicRouletteCell);

void MultiMusicRouletteCell::SetUserData(int index, const Shared::Objects::RoomUser& userInfo)
{
    for (const Ref<Graphic> image : _coloredImages)
        image->SetColor(MultiLiveConsts::PlayerTextColor.at(index));
    if (_icon->Card() != userInfo.Card)
        _icon->SetDataAsync(userInfo.Card, CardIcon::Settings::NoDetail).Forget();
    _name->SetText(userInfo.Name);
    for (std::size_t slot = 0; slot < _honorIcons.size(); ++slot)
        _honorIcons[slot]->Setup(At(userInfo.Honors, static_cast<std::int64_t>(slot)));
}

void MultiMusicRouletteCell::SetMusicData(int musicId, bool isRandom)
{
    _music = MusicMaster::GetOrDefault(musicId);
    _isRandom = isRandom;
    _musicNameText->Run(isRandom ? GetText(CommonTextType::Omakase) : _music ? _music->Name : "");
    _jacketImage->SetActive(!isRandom);
    _randomObject->SetActive(isRandom);
    if (_music)
        ShowTexture(_music->GetTextureAsync(), isRandom ? _randomJakectImage : _jacketImage);
}

void MultiMusicRouletteCell::SetDisableCell()
{
    _disablePanel->SetActive(_isRandom || !_music);
}

Task<> MultiMusicRouletteCell::PlayRevealAnimationAsync()
{
    if (!_music)
        co_return;
    co_await _revailAnimation->PlayToEnd();
    _musicNameText->Run(_music->Name);
}

Task<> MultiMusicRouletteCell::PlayDecideAnimationAsync()
{
    constexpr int Blinks = 5;
    constexpr float BlinkSeconds = 0.2f;
    _cursor->SetActive(true);
    for (int blink = 0; blink < Blinks; ++blink) {
        co_await Delay(BlinkSeconds);
        _cursor->SetActive(!_cursor->IsActive());
    }
    _cursor->SetActive(false);
}
