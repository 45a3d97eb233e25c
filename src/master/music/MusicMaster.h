#pragma once

#include "master/MasterBase.h"
#include "master/characters/CharacterMaster.h"
#include "master/items/RewardMaster.h"
#include "shared/ClientTypes.h"
#include "shared/logic/LiveTypes.h"

struct QuestMapMaster;
struct UnitEpisodeMaster;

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
    static constexpr const char* HiddenJacketPath = "music_jacket/music_jacket_hidden.jpg";
    static constexpr const char* ExpiredJacketPath = "music_jacket/music_jacket_expired.jpg";

    // Where the song can be won: by a chapter, on a quest map, or nowhere.
    struct UnlockSource {
        const UnitEpisodeMaster* Chapter = nullptr;
        const QuestMapMaster* Map = nullptr;
        Date NextCheckDate;
    };
    struct EncryptInfoRequest;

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
    bool Unused = false;     // has its place in the files, and no reader
    bool CanFairUse = false; // may be streamed

    const UnitMaster* Unit() const;
    std::vector<const RewardMaster*> PurchaseBonuses() const;

    bool IsLesson() const { return Id == 1; }
    // Whether it has a chart, and can be played in this place of a mix.
    bool IsValid(ChartSectionType mixSection) const;
    // With `forceShow`, a song that is not out yet counts too.
    bool IsValidTermForceShow(bool forceShow) const;
    // By id: below 0, 0 or above 0.
    int CompareTo(const MusicMaster* other) const { return (Id > other->Id) - (Id < other->Id); }

    const std::string& UnitName() const;
    // Question marks outside its term.
    std::string GetNameOrHiddenString() const;
    // The credits. Somebody with several roles is named once.
    std::string GetAuthors(std::string_view separator) const;

    std::string MusicFileName() const;
    std::string MoviePath() const;
    std::string JacketPathTermUnchecked() const;
    // Outside its term, one of the two stand-ins.
    std::string JacketPath(bool forceShow) const;

    // Whether reading a unit's story or clearing a quest gives the song.
    bool HasUnlockInfo() const;
    // Searches only when the former answer has run out.
    const UnlockSource& UpdateUnlockInfo() const;

    // Client only.
    // The hint, and what opens the screen that it speaks of. Both are empty when there is none.
    std::pair<std::string, std::function<void()>> GetUnlockInfo() const;
    TextureTask GetTextureAsync(bool forceShow = false) const;
    // The key of its sound. The server is asked once for all callers, and again only after a failure.
    Task<std::uint64_t> GetEncryptKeyAsync() const;
    Task<std::uint64_t> GetEncryptKeyAsync(CancelToken cancellationToken) const;
    // As the background music. Does nothing outside its term.
    Task<void> PlayPreviewAsync(CancelToken cancellationToken) const;

    mutable UnlockSource CachedUnlockSource;                              // read it through UpdateUnlockInfo()
    mutable std::shared_ptr<EncryptInfoRequest> CachedEncryptInfoRequest; // read it through GetEncryptKeyAsync()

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
