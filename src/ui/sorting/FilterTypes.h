#pragma once

// The groups of filters in the lists. Do not change their order, because stored settings refer to the groups by their
// position.

#include "core/Enum.h"

enum class MusicFilterType { Category, Unit, ClearRank, Favorites };
const EnumTable& DescribeEnum(MusicFilterType);

enum class CardFilterType { Rarity, Unit, Attribute, Skill, PassiveSkill, Episode };
const EnumTable& DescribeEnum(CardFilterType);

enum class CharacterAlbumCardFilterType { Lock, LimitBreak };
const EnumTable& DescribeEnum(CharacterAlbumCardFilterType);

// Used in place of a filter type by lists without filters.
enum class FakeEnum {};
const EnumTable& DescribeEnum(FakeEnum);
