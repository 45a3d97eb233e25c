#pragma once

#include "features/gacha/draw/GachaAnimationCharacterColorData.h"
#include "shared/objects/Card.h"

#include <vector>

namespace Engine {
class CueSheet;
class Texture;
} // namespace Engine

// What the draw shows of one drawn card. Held by std::shared_ptr.
class GachaAnimationModel : public std::enable_shared_from_this<GachaAnimationModel> {
public:
    // The last step before the rarest cards, whose rank-up is a show of its own.
    static constexpr int RarityBelowAnniversary = 3;

    static bool IsHighRarity(int rarityId) { return rarityId > 3; }

    // The sheet of the voice with which a rare card is announced.
    static std::string AcbNameOf(int cardId);

    GachaAnimationModel(int cardId, bool isNew);

    const Shared::Objects::Card Card; // as it is when one gets it
    const int RarityId;
    const bool IsNew;
    const std::string CharacterName; // in capitals, a line for each word
    int RankUpCount = 0;             // the steps that are still to be shown

    // Filled by LoadAsync.
    std::shared_ptr<Texture> CharaTexture;
    std::shared_ptr<Texture> CharaSilhouette;
    std::shared_ptr<const CueSheet> Acb; // from rarity 4 on
    // The rest is for the rarest cards only.
    std::shared_ptr<Texture> AnnivCharaTexture0;
    std::shared_ptr<Texture> AnnivCharaTexture1;
    std::shared_ptr<Texture> CharaTransparent;
    GachaAnimationCharacterColorData AnniversaryColorData;

    bool IsRarest() const;
    // Its illustration is cut out, and stands free at the size at which it was drawn.
    bool IsCutOut() const { return RarityId <= 2; }

    // At which its silhouette is first seen.
    int StartingRarity() const { return RarityId - RankUpCount; }

    std::string AcbName() const { return AcbNameOf(Card.Id); }
    std::string CharaSilhouettePath() const;
    std::string AnnivCharaPath(int index) const;
    std::string AnnivColorPath() const;

    std::vector<std::string> GetDownloadPaths() const;
    Task<> LoadAsync();
};
