#pragma once

// The groups of filters that lists offer. Stored settings have them in this order.

#include "core/Enum.h"

enum class MusicFilterType { Category, Unit, ClearRank, Favorites };
const EnumTable& DescribeEnum(MusicFilterType);

enum class CardFilterType { Rarity, Unit, Attribute, Skill, PassiveSkill, Episode };
const EnumTable& DescribeEnum(CardFilterType);

enum class CharacterAlbumCardFilterType { Lock, LimitBreak };
const EnumTable& DescribeEnum(CharacterAlbumCardFilterType);

// For lists whose view shows no filters.
enum class FakeEnum {};
const EnumTable& DescribeEnum(FakeEnum);
