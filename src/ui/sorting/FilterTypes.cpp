#include "ui/sorting/FilterTypes.h"

const EnumTable& DescribeEnum(MusicFilterType)
{
    using enum MusicFilterType;
    static const EnumTable table{
        {Category, "Category", "類別"},
        {Unit, "Unit", "DJ組合"},
        {ClearRank, "ClearRank", "通關狀況"},
        {Favorites, "Favorites", "最愛"},
    };
    return table;
}

const EnumTable& DescribeEnum(CardFilterType)
{
    using enum CardFilterType;
    static const EnumTable table{
        {Rarity, "Rarity", "稀有度"},           {Unit, "Unit", "組合"},
        {Attribute, "Attribute", "類別"},       {Skill, "Skill"},
        {PassiveSkill, "PassiveSkill", "被動"}, {Episode, "Episode"},
    };
    return table;
}

const EnumTable& DescribeEnum(CharacterAlbumCardFilterType)
{
    using enum CharacterAlbumCardFilterType;
    static const EnumTable table{{Lock, "Lock", "解放狀態"}, {LimitBreak, "LimitBreak", "進化狀態"}};
    return table;
}

const EnumTable& DescribeEnum(FakeEnum)
{
    static const EnumTable table(std::initializer_list<EnumTable::Entry>{});
    return table;
}
