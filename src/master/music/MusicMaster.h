#pragma once

#include "master/MasterBase.h"
#include "master/characters/CharacterMaster.h"
#include "master/items/RewardMaster.h"
#include "shared/logic/LiveTypes.h"

enum class MusicCategory { None, Original, Cover, Game, Instrumental, Collabo };
const EnumTable& DescribeEnum(MusicCategory);

namespace MusicCategoryExtensions {

bool CanPurchase(MusicCategory category);
bool CanPresent(MusicCategory category);
// The medal that buys a song for oneself, and the one that buys it as a gift; 0 when there is none.
int GetPurchaseStockId(MusicCategory category);
int GetPresentStockId(MusicCategory category);

} // namespace MusicCategoryExtensions

// A song.
struct MusicMaster : MasterBase<int, MusicMaster> {
    int Id = 0;
    std::string Name;
    std::string ReadName; // how the title is read, for sorting
    std::string Lyrist;
    std::string Composer;
    std::string Arranger;
    std::string SpecialUnitName; // when set, stands in for the unit's name
    MusicCategory Category{};
    int UnitPrimaryKey = 0;
    int DefaultOrder = 0;
    float MusicBpm = 0;
    int OpenKey = 0;                 // its musical key
    ChartSectionType SectionTrend{}; // the place in a mix that suits it best
    Date StartDate;
    Date EndDate;
    bool HasMovie = false;
    std::vector<int> PurchaseBonusesPrimaryKey;
    bool IsHidden = false;
    bool ExcludeChallenge = false;
    bool CanFairUse = false; // may be streamed

    const UnitMaster* Unit() const;
    std::vector<const RewardMaster*> PurchaseBonuses() const;

    bool IsLesson() const { return Id == 1; }
    // Whether reading a story or clearing a quest gives the song.
    bool HasUnlockInfo() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<MusicMaster>& Describe();
};

// A song that the tutorial offers.
struct TutorialMusicMaster : MasterBase<int, TutorialMusicMaster> {
    int Id = 0;
    int Order = 0;
    Date StartDate;
    Date EndDate;

    int PrimaryKey() const { return Id; }
    static const RecordTable<TutorialMusicMaster>& Describe();
};
