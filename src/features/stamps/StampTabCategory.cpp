#include "features/stamps/StampTabCategory.h"

const EnumTable& DescribeEnum(StampTabCategory)
{
    using enum StampTabCategory;
    static const EnumTable table{{Common, "Common", "基本"},
                                 {Rare, "Rare", "稀有"},
                                 {Collabo, "Collabo", "合作"},
                                 {Favorites, "Favorites", "最愛"},
                                 {History, "History", "紀錄"}};
    return table;
}
