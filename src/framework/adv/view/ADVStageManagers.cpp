#include "framework/adv/view/ADVStageManagers.h"

#include "framework/adv/ADVTable.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVBackgroundImageManager);
REGISTER_COMPONENT(ADVMiddlegroundImageManager);
REGISTER_COMPONENT(ADVForegroundImageManager);
REGISTER_COMPONENT(ADVCharacterManager);
REGISTER_COMPONENT(ADVItemManager);
REGISTER_COMPONENT(ADVEffectManager);

Task<> ADVBackgroundImageManager::ShowImageAsync(const std::string& bgImgPath, float duration,
                                                 const std::string& transitionType)
{
    return _background ? Settled(_background->ShowImageAsync(bgImgPath, duration, transitionType)) : Task<>();
}

Task<> ADVBackgroundImageManager::ShowColorAsync(Color color, float duration)
{
    return _background ? Settled(_background->ShowBackgroundColorAsync(color, duration)) : Task<>();
}

int ADVCharacterManager::GetCharacterId(const std::string& characterName)
{
    return ADVTable::ValueOr(ADVTable::CharacterId(), characterName, -1);
}

Task<> ADVCharacterManager::SetCharacterParameterAsync(Ref<ADVViewCharacter> view, const ADVCharacterParam& param)
{
    return Settled(view->InitializeAsync(param));
}

void ADVCharacterManager::SetSpeakerBrightness(const std::vector<Ref<ADVViewCharacter>>& characters,
                                               const std::string& speakerName)
{
    for (const Ref<ADVViewCharacter>& character : characters)
        character->SetSpeackerBrightness(speakerName);
}

void ADVCharacterManager::ResetSpeakerBrightness(const std::vector<Ref<ADVViewCharacter>>& characters)
{
    SetSpeakerBrightness(characters, {});
}

Ref<ADVViewCharacter> ADVCharacterManager::Create()
{
    return Clone<ADVViewCharacter>(_characterTemplate, GetNode());
}

Ref<ADVViewObjectBase> ADVItemManager::Create(const std::string& itemName)
{
    const Ref<ADVViewItem> item = Clone<ADVViewItem>(_itemTemplate, GetNode());
    item->Initialize(itemName);
    return item;
}

Task<> ADVEffectManager::ShowAsync(ADVEffectType effectType, const std::string& effectName)
{
    if (effectType == ADVEffectType::Shader)
        return _shaderEffect->ShowAsync(effectName);
    return effectType == ADVEffectType::Animation ? _animationEffect->ShowAsync(effectName) : Task<>();
}

void ADVEffectManager::Hide()
{
    _shaderEffect->Hide();
    _animationEffect->Hide();
}

} // namespace Orvel::ADV
