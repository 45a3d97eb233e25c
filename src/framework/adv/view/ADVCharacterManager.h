#pragma once

#include "framework/adv/view/ADVViewCharacter.h"

namespace Orvel::ADV {

// The layer of the characters that are drawn from pictures, and not from animated models. Each of these characters is a
// child node of this layer.
class ADVCharacterManager : public Component {
public:
    // -1 for an unknown name.
    static int GetCharacterId(const std::string& characterName);
    static Task<> SetCharacterParameterAsync(Ref<ADVViewCharacter> view, const ADVCharacterParam& param);
    static void SetSpeakerBrightness(const std::vector<Ref<ADVViewCharacter>>& characters,
                                     const std::string& speakerName);
    static void ResetSpeakerBrightness(const std::vector<Ref<ADVViewCharacter>>& characters);

    Ref<ADVViewCharacter> Create();

private:
    Wired<ADVViewCharacter> _characterTemplate{this, "_characterTemplate"};
};

} // namespace Orvel::ADV
