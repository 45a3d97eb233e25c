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
// The medal with which players buy a song of this category for themselves, and the one with which they buy it as a
// gift. 0 when they cannot.
int GetPurchaseStockId(MusicCategory category);
int GetPresentStockId(MusicCategory category);

} // namespace MusicCategoryExtensions

// A song.
struct MusicMaster : MasterBase<int, MusicMaster> {
    static constexpr const char* HiddenJacketPath = "music_jacket/music_jacket_hidden.jpg";
    static constexpr const char* ExpiredJacketPath = "music_jacket/music_jacket_expired.jpg";

    // Where players can win the song: in a chapter of a band's story, on a quest map, or nowhere.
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
    int OpenKey = 0;                 // the musical key, as a number
    ChartSectionType SectionTrend{}; // the place in a medley that suits the song best
    Date StartDate;
    Date EndDate;
    bool HasMovie = false;
    std::vector<int> PurchaseBonusesPrimaryKey;
    bool IsHidden = false;
    bool ExcludeChallenge = false;
    bool Unused = false;     // stored in the files, but never read
    bool CanFairUse = false; // whether players may stream the song

    const UnitMaster* Unit() const;
    std::vector<const RewardMaster*> PurchaseBonuses() const;

    bool IsLesson() const { return Id == 1; }
    // Whether the song has a chart, and can be played at this place of a medley.
    bool IsValid(ChartSectionType mixSection) const;
    // Whether the song can be shown now. With `forceShow`, this includes songs that are not out yet.
    bool IsValidTermForceShow(bool forceShow) const;
    // Compares the ids. Returns -1, 0 or 1.
    int CompareTo(const MusicMaster* other) const { return (Id > other->Id) - (Id < other->Id); }

    const std::string& UnitName() const;
    // The title. Outside the song's term, question marks.
    std::string GetNameOrHiddenString() const;
    // Who wrote the lyrics, the music and the arrangement. Somebody with several roles is named once.
    std::string GetAuthors(std::string_view separator) const;

    std::string MusicFileName() const;
    std::string MoviePath() const;
    std::string JacketPathTermUnchecked() const;
    // The path of the cover. Outside the song's term, this is HiddenJacketPath or ExpiredJacketPath.
    std::string JacketPath(bool forceShow) const;

    // Whether players get the song by reading a band's story or by clearing a quest.
    bool HasUnlockInfo() const;
    // Where players can win the song. The answer is kept, and searched anew only after its NextCheckDate.
    const UnlockSource& UpdateUnlockInfo() const;

    // Client only. GetUnlockInfo() returns a hint at where the song can be won, and a function that opens that screen.
    // Both are empty when the song cannot be won.
    std::pair<std::string, std::function<void()>> GetUnlockInfo() const;
    TextureTask GetTextureAsync(bool forceShow = false) const;
    // The key that decrypts the song's sound. The server is asked only once, also for several callers, and again only
    // after a failure.
    Task<std::uint64_t> GetEncryptKeyAsync() const;
    Task<std::uint64_t> GetEncryptKeyAsync(CancelToken cancellationToken) const;
    // Plays the song's preview as background music. Does nothing outside the song's term.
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
