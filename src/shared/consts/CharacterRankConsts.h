#pragma once

// Calculates how much one card adds to the rank of its character.
namespace Shared::Consts::CharacterRankConsts {

inline constexpr int AffectionBorder = 100;
inline constexpr int LevelMultiplier = 1;
inline constexpr int SkillLevelMultiplier = 4;
inline constexpr int PassiveSkillLevelMultiplier = 4;
inline constexpr int MaxParameterIndex = 3;

constexpr bool IsCharacterRankTarget(int affection)
{
    return affection >= AffectionBorder;
}

constexpr int CalculateCharacterRank(int affection, int level, int skillLevel, int passiveSkillLevel)
{
    if (!IsCharacterRankTarget(affection))
        return 0;
    return level * LevelMultiplier + skillLevel * SkillLevelMultiplier
           + passiveSkillLevel * PassiveSkillLevelMultiplier;
}

} // namespace Shared::Consts::CharacterRankConsts
