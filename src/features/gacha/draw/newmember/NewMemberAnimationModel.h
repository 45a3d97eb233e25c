#pragma once

#include "features/cards/illust/PremiumCardManager.h"
#include "shared/objects/Card.h"

#include <vector>

namespace Engine {
class CueSheet;
class Texture;
} // namespace Engine

// A card that is announced on the home screen, as it looks when it is fully upgraded. Always held by a std::shared_ptr.
class NewMemberAnimationModel : public std::enable_shared_from_this<NewMemberAnimationModel> {
public:
    explicit NewMemberAnimationModel(int cardId);

    const std::shared_ptr<const Shared::Objects::Card> Card;
    std::shared_ptr<Texture> CardLimitBreakTexture;
    std::shared_ptr<Texture> CardMaxLimitBreakTexture; // the animated illustration; null if the card has none

    bool HasPremiumCard() const { return Card->IllustType == CardIllustType::MaxLimitBreak; }
    bool HasVoice() const;
    std::string AcbName() const;
    std::string VoiceDownloadPath() const;
    // The cue sheet with the card's voice. It is opened at the first call.
    const std::shared_ptr<const CueSheet>& Acb();

    // Returns the paths of the illustrations, but not the path of the voice (see VoiceDownloadPath()).
    std::vector<std::string> GetDownloadPaths() const;
    // Loads the illustrations. Returns the scene that draws the animated illustration, or null if the card has none.
    // The scene is inactive at first.
    Task<std::shared_ptr<PremiumCardInstance>> LoadAsync();

private:
    std::shared_ptr<const CueSheet> _acb;
};
