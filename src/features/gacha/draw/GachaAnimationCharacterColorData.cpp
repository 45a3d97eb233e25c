#include "features/gacha/draw/GachaAnimationCharacterColorData.h"

#include "core/RecordTable.h"

const RecordTable<GachaAnimationCharacterColorData>& GachaAnimationCharacterColorData::Describe()
{
    using Data = GachaAnimationCharacterColorData;
    static const RecordTable<Data> table{
        "GachaAnimationCharacterColorData",
        {"mainColorCode", &Data::mainColorCode},
        {"charaColorCode", &Data::charaColorCode},
        {"charaBlackColorCode", &Data::charaBlackColorCode},
        {"charaWhiteColorCode", &Data::charaWhiteColorCode},
        {"flareColorCode", &Data::flareColorCode},
        {"particleColorCode", &Data::particleColorCode},
    };
    return table;
}
