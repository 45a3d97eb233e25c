#pragma once

#include "engine/graphics/Texture.h"
#include "features/events/common/CharacterVoicePlayer.h"
#include "shared/objects/Card.h"

struct SlotRewardMaster;
struct StampMaster;

// A prize of the slot machine, with all that its show needs. Only some have a member and a stamp.
struct SlotRewardData {
    static Task<std::shared_ptr<SlotRewardData>> LoadAsync(const SlotRewardMaster* master);

    const SlotRewardMaster* Master = nullptr;
    const StampMaster* Stamp = nullptr;
    std::shared_ptr<Shared::Objects::Card> Card;
    std::shared_ptr<Texture> IconTexture; // the face on the reels
    std::shared_ptr<Texture> CardTexture;
    std::shared_ptr<Texture> CardTransparentTexture;
    std::shared_ptr<Texture> StampTexture;
    std::shared_ptr<CharacterVoicePlayer> VoicePlayer;
    std::shared_ptr<const CueSheet> FlavorTextAcb; // what the card says when it is drawn

    void Say(CharacterVoiceType type, int id) const;
};
