#include "features/story/player/ADVViewSpeakerWindowQZV.h"

#include "core/Strings.h"
#include "master/characters/CharacterMaster.h"

using namespace Orvel::ADV;

REGISTER_COMPONENT(ADVViewSpeakerWindowQZV, ADVViewSpeakerWindow);

void ADVViewSpeakerWindowQZV::UpdateSpeaker(const std::string& speakerName, int characterId)
{
    _nameText->GetNode()->Parent()->SetActive(!speakerName.empty());
    _nameText->SetText(speakerName);
    const CharacterMaster* character = speakerName.empty() ? nullptr : CharacterMaster::GetOrDefault(characterId);
    _romanSpelling->GetNode()->Parent()->SetActive(character != nullptr);
    if (character)
        _romanSpelling->SetText(ToUpper(character->FirstNameEnglish));
}

void ADVViewSpeakerWindowQZV::Clear()
{
    UpdateSpeaker("", -1);
}
