#pragma once

#include <string_view>
#include <variant>

#include "core/Record.h"
#include "shared/ClientTypes.h"
#include "shared/objects/CardParameters.h"
#include "shared/objects/Episode.h"
#include "shared/objects/Level.h"

struct CardMaster;

enum class CardIllustType { Normal, LimitBreak, MaxLimitBreak };
const EnumTable& DescribeEnum(CardIllustType);

// What a card list sorts by, or shows under each card.
enum class CardParameterType {
    AcquisitionDate,
    Rarity,
    CardLevel,
    Affection,
    TotalValue,
    Param0,
    Param1,
    Param2,
    SkillLevel,
    SkillName,
    CharacterId,
    StackCount,
};
const EnumTable& DescribeEnum(CardParameterType);

namespace Shared::Objects {

enum class CardIconTextureSize { Normal, Big };
const EnumTable& DescribeEnum(CardIconTextureSize);

// A card that a player owns, and how far it has grown. Inventory, profile and open screens share one object.
struct Card {
    enum class IllustFocusType { HeadY, CenterX };
    enum class SDPose { Normal, Good, Bad };
    using ParameterValue = std::variant<Date, int, std::string>;

    // From this rarity on, the last limit break gives a third illustration state.
    static constexpr int SpecialIllustMinimumRareLevel = 4;

    int Id = 0;
    Objects::Level Level;
    int LimitBreakCount = 0;
    Objects::Level SkillLevel;
    CardIllustType IllustType{};
    int Affection = 0;
    Date AcquisitionDate;
    int StackCount = 0;

    // A card grown as far as it can, for previews.
    static std::shared_ptr<Card> CreatePerfectCard(int id, CardIllustType illustType);

    const CardMaster* Master() const;
    // Whether it has a row, be it the old one of a card that an update has withdrawn.
    bool IsKnown() const;
    // After new tables have arrived.
    void ClearMasterCache();

    int MaxLevel() const;
    bool CanLevelUp() const;
    bool CanLimitBreak() const;
    bool CanSkillLevelUp() const;
    bool IsMaxParameter(CardParameterType type) const;
    int PassiveSkillLevel() const;
    float GetPassiveSkillValue() const;
    bool IsCharacterRankTarget() const;
    int GetCharacterRankValue() const;
    ::LevelToExp LevelToExp() const;
    ::LevelToExp SkillLevelToExp() const;
    CardParameters GetParameters(CardParameters parameterLevels) const;

    // These read the player's data.
    int DuplicateCardCount() const;
    bool HasDuplicateCard() const;
    bool CanStack() const;
    CardParameters GetParameters() const;
    ParameterValue GetParameter(CardParameterType type) const;
    EpisodeStatus GetEpisodeStatus() const;

    // What the button that changes the illustration switches to.
    CardIllustType GetNextIllustType() const;
    float GetCardIllustFocusDistance(IllustFocusType type) const;
    std::string GetTexturePathOption() const;
    // An `id` of 0 and an absent `option` stand for this card's own.
    std::string GetTexturePath(std::string_view prefix, int id, std::optional<std::string> option,
                               std::string_view extension) const;
    std::string GetCardImagePath() const;
    std::string GetIconImagePath(CardIconTextureSize size) const;
    std::string GetTransparentImagePath() const;
    static std::string GetSDImagePath(SDPose pose, int clothId, bool isDj);

    // Client only.
    TextureTask LoadCardImageAsync() const;
    TextureTask LoadIconImageAsync(CardIconTextureSize size) const;
    TextureTask LoadTransparentImageAsync() const;
    TextureTask LoadSDImageAsync(SDPose pose, bool isDj) const;
    static TextureTask LoadSDImageAsync(SDPose pose, int clothId, bool isDj);
    // The three poses in their order, standing on their pivot; null where a picture is missing.
    static Task<std::vector<std::shared_ptr<Picture>>> LoadSDSpriteAllAsync(int clothId, bool isDj);
    // Moves an illustration that fills the screen up or down, so that the head is in view.
    void AdjustCardIllustFullScreenPosition(Rect& rect) const;
    void AdjustCardIllustFullScreenPosition(Rect& rect, Vector2 overrideSizeDelta) const;

    mutable const CardMaster* CachedMaster = nullptr; // read it through Master()

    static const RecordTable<Card>& Describe();
};

} // namespace Shared::Objects
