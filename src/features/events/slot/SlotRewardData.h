#pragma once

#include "engine/graphics/Texture.h"
#include "features/events/common/CharacterVoicePlayer.h"
#include "shared/objects/Card.h"

struct SlotRewardMaster;
struct StampMaster;

// A prize of the slot machine, with everything that its animation needs. Only some prizes have a card or a stamp.
struct SlotRewardData {
    static Task<std::shared_ptr<SlotRewardData>> LoadAsync(const SlotRewardMaster* master);

    const SlotRewardMaster* Master = nullptr;
    const StampMaster* Stamp = nullptr;
    std::shared_ptr<Shared::Objects::Card> Card;
    std::shared_ptr<Texture> IconTexture; // the picture on the reels
    std::shared_ptr<Texture> CardTexture;
    std::shared_ptr<Texture> CardTransparentTexture;
    std::shared_ptr<Texture> StampTexture;
    std::shared_ptr<CharacterVoicePlayer> VoicePlayer;
    std::shared_ptr<const CueSheet> FlavorTextAcb; // what the character says when the card is drawn

    void Say(CharacterVoiceType type, int id) const;
};
