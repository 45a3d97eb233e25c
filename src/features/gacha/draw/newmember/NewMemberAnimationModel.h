#pragma once

#include "features/cards/illust/PremiumCardManager.h"
#include "shared/objects/Card.h"

#include <vector>

namespace Engine {
class CueSheet;
class Texture;
} // namespace Engine

// One of the cards that are announced at home, as it looks when it has grown as far as it can. Held by std::shared_ptr.
class NewMemberAnimationModel : public std::enable_shared_from_this<NewMemberAnimationModel> {
public:
    explicit NewMemberAnimationModel(int cardId);

    const std::shared_ptr<const Shared::Objects::Card> Card;
    std::shared_ptr<Texture> CardLimitBreakTexture;
    std::shared_ptr<Texture> CardMaxLimitBreakTexture; // moves; null for a card that has no such illustration

    bool HasPremiumCard() const { return Card->IllustType == CardIllustType::MaxLimitBreak; }
    bool HasVoice() const;
    std::string AcbName() const;
    std::string VoiceDownloadPath() const;
    // Opened at its first use.
    const std::shared_ptr<const CueSheet>& Acb();

    // Without the voice.
    std::vector<std::string> GetDownloadPaths() const;
    // Gives the scene of the moving illustration, which rests until it is shown, or null.
    Task<std::shared_ptr<PremiumCardInstance>> LoadAsync();

private:
    std::shared_ptr<const CueSheet> _acb;
};
