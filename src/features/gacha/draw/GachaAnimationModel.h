#pragma once

#include "features/gacha/draw/GachaAnimationCharacterColorData.h"
#include "shared/objects/Card.h"

#include <vector>

namespace Engine {
class CueSheet;
class Texture;
} // namespace Engine

// A drawn card, with the pictures and sounds that its animation needs. Always held by a std::shared_ptr.
class GachaAnimationModel : public std::enable_shared_from_this<GachaAnimationModel> {
public:
    // The rarest cards rise from this rarity directly to their own rarity, with a special animation. All other rank-ups
    // raise a card by one rarity.
    static constexpr int RarityBelowAnniversary = 3;

    static bool IsHighRarity(int rarityId) { return rarityId > 3; }

    // Returns the name of the cue sheet that contains the voice for a rare card.
    static std::string AcbNameOf(int cardId);

    GachaAnimationModel(int cardId, bool isNew);

    const Shared::Objects::Card Card; // the card as the player gets it, not upgraded
    const int RarityId;
    const bool IsNew;
    const std::string CharacterName; // in English and in capitals, with each word on a line of its own
    int RankUpCount = 0;             // how far the rarity shown in the animation is still below RarityId

    // LoadAsync() sets all fields from here on.
    std::shared_ptr<Texture> CharaTexture;
    std::shared_ptr<Texture> CharaSilhouette;
    std::shared_ptr<const CueSheet> Acb; // only for rarity 4 and above
    // The fields from here on are set only for the rarest cards.
    std::shared_ptr<Texture> AnnivCharaTexture0;
    std::shared_ptr<Texture> AnnivCharaTexture1;
    std::shared_ptr<Texture> CharaTransparent;
    GachaAnimationCharacterColorData AnniversaryColorData;

    bool IsRarest() const;
    // Whether the card is shown as a figure without a background, at the picture's own size. The illustrations of other
    // cards fill the screen.
    bool IsCutOut() const { return RarityId <= 2; }

    // The rarity with which the card first appears in the animation.
    int StartingRarity() const { return RarityId - RankUpCount; }

    std::string AcbName() const { return AcbNameOf(Card.Id); }
    std::string CharaSilhouettePath() const;
    std::string AnnivCharaPath(int index) const;
    std::string AnnivColorPath() const;

    std::vector<std::string> GetDownloadPaths() const;
    Task<> LoadAsync();
};
