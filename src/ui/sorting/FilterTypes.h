#pragma once

// The groups of filters that lists offer. Do not change their order, because stored settings rely on it.

#include "core/Enum.h"

enum class MusicFilterType { Category, Unit, ClearRank, Favorites };
const EnumTable& DescribeEnum(MusicFilterType);

enum class CardFilterType { Rarity, Unit, Attribute, Skill, PassiveSkill, Episode };
const EnumTable& DescribeEnum(CardFilterType);

enum class CharacterAlbumCardFilterType { Lock, LimitBreak };
const EnumTable& DescribeEnum(CharacterAlbumCardFilterType);

// Takes the place of a filter type in lists whose view shows no filters.
enum class FakeEnum {};
const EnumTable& DescribeEnum(FakeEnum);
