#include "features/options/items/OptionVolumeItem.h"

#include "assets/sound/players/RodArudizu.h"
#include "engine/audio/Audio.h"
#include "features/djsimulator/DJSimulatorSaveData.h"
#include "features/options/items/PressTrigger.h"
#include "framework/appbase/Option.h"
#include "framework/ui/OnPress.h"
#include "ui/NumberExtensions.h"

REGISTER_COMPONENT(OptionVolumeItem);

void OptionVolumeItem::UpdateData()
{
    _slider->SetSilently(_isDJSimulator ? DJSimulatorSaveData::Current().Volume(_index)
                                        : Option::Current().Volume(_index));
    ShowNumber();
}

void OptionVolumeItem::OnWake()
{
    UpdateData();
    _slider->OnChanged.Add(this, [this](float volume) { SetVolume(volume); });
    _sliderTrigger->OnUp.Add(this, [this] { PlaySample(); });
    if (_resetButton)
        OnPress(this, _resetButton, [this] { _slider->Set(Option::DefaultVolume); });
}

void OptionVolumeItem::SetVolume(float volume)
{
    std::vector<float>& volumes = _isDJSimulator ? DJSimulatorSaveData::Current().Volumes : Option::Current().Volumes;
    if (std::ssize(volumes) < Option::VolumeCount)
        volumes.resize(Option::VolumeCount, Option::DefaultVolume);
    volumes.at(_index) = volume;
    Audio::SetCategoryVolume(_index, volume);
    ShowNumber();
}

void OptionVolumeItem::ShowNumber()
{
    if (_text)
        _text->SetNumber(NumberExtensions::WholePercent(_slider->Value()));
}

void OptionVolumeItem::PlaySample()
{
    _soundPlayer.Stop();
    if (_cueSheetName->empty())
        return;
    _soundPlayer.SetCue(Orvel::Sound::RodArudizu::GetOrAddAcb(*_cueSheetName), *_cueName);
    _soundPlayer.Start();
}
