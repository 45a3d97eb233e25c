#include "framework/adv/view/ADVCharacterManager.h"

#include "framework/adv/ADVTable.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVCharacterManager);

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

} // namespace Orvel::ADV
