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

// What a list of cards can be sorted by, and what it can show under each card.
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

// A card that a player owns, with its levels. On the client, the inventory and the profile share one object. When the
// card changes on the server, a new object replaces it.
struct Card {
    enum class IllustFocusType { HeadY, CenterX };
    enum class SDPose { Normal, Good, Bad };
    using ParameterValue = std::variant<Date, int, std::string>;

    // From this rarity on, the last limit break unlocks CardIllustType::MaxLimitBreak, an illustration that moves.
    static constexpr int SpecialIllustMinimumRareLevel = 4;

    int Id = 0;
    Objects::Level Level;
    int LimitBreakCount = 0;
    Objects::Level SkillLevel;
    CardIllustType IllustType{};
    int Affection = 0;
    Date AcquisitionDate;
    int StackCount = 0;

    // Returns a card with the highest level, limit breaks and stacks. For previews.
    static std::shared_ptr<Card> CreatePerfectCard(int id, CardIllustType illustType);

    const CardMaster* Master() const;
    // Whether Master() can return a row. If Master() has cached the row, this stays true even after an update has
    // removed the card from the table.
    bool IsKnown() const;
    // Lets Master() look up the row again. Call this after new tables have been loaded.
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

    // The functions from here to GetEpisodeStatus() use Player::Data.
    int DuplicateCardCount() const;
    bool HasDuplicateCard() const;
    bool CanStack() const;
    CardParameters GetParameters() const;
    ParameterValue GetParameter(CardParameterType type) const;
    EpisodeStatus GetEpisodeStatus() const;

    // Returns the illustration that the card shows after the player has pressed the button for the next illustration.
    CardIllustType GetNextIllustType() const;
    float GetCardIllustFocusDistance(IllustFocusType type) const;
    std::string GetTexturePathOption() const;
    // With an `id` of 0, uses the card's own id. Without an `option`, uses GetTexturePathOption().
    std::string GetTexturePath(std::string_view prefix, int id, std::optional<std::string> option,
                               std::string_view extension) const;
    std::string GetCardImagePath() const;
    std::string GetIconImagePath(CardIconTextureSize size) const;
    std::string GetTransparentImagePath() const;
    static std::string GetSDImagePath(SDPose pose, int clothId, bool isDj);

    // The functions from here to CachedMaster are for the client only.
    TextureTask LoadCardImageAsync() const;
    TextureTask LoadIconImageAsync(CardIconTextureSize size) const;
    TextureTask LoadTransparentImageAsync() const;
    TextureTask LoadSDImageAsync(SDPose pose, bool isDj) const;
    static TextureTask LoadSDImageAsync(SDPose pose, int clothId, bool isDj);
    // Returns the pictures of the three poses, in the order of SDPose. Their pivot is at the feet. A missing picture is
    // null.
    static Task<std::vector<std::shared_ptr<Picture>>> LoadSDSpriteAllAsync(int clothId, bool isDj);
    // Moves a full-screen illustration vertically, so that the head is in view.
    void AdjustCardIllustFullScreenPosition(Rect& rect) const;
    void AdjustCardIllustFullScreenPosition(Rect& rect, Vector2 overrideSizeDelta) const;

    mutable const CardMaster* CachedMaster = nullptr; // a cache for Master(); call that function instead

    static const RecordTable<Card>& Describe();
};

} // namespace Shared::Objects
