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
// The id of the stock with which players buy a song of this category for themselves, or as a gift. 0 when this is not
// possible.
int GetPurchaseStockId(MusicCategory category);
int GetPresentStockId(MusicCategory category);

} // namespace MusicCategoryExtensions

struct MusicMaster : MasterBase<int, MusicMaster> {
    static constexpr const char* HiddenJacketPath = "music_jacket/music_jacket_hidden.jpg";
    static constexpr const char* ExpiredJacketPath = "music_jacket/music_jacket_expired.jpg";

    // Where players can win the song. If both pointers are null, it cannot be won.
    struct UnlockSource {
        const UnitEpisodeMaster* Chapter = nullptr;
        const QuestMapMaster* Map = nullptr;
        Date NextCheckDate;
    };
    struct EncryptInfoRequest;

    int Id = 0;
    std::string Name;
    std::string ReadName; // the title in Zhuyin, by which the song list is sorted
    std::string Lyrist;
    std::string Composer;
    std::string Arranger;
    std::string SpecialUnitName; // when set, shown instead of the unit's name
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
    bool Unused = false;     // the table has this column, but the game does not use it
    bool CanFairUse = false; // whether players may use the song when they broadcast their game on the internet

    const UnitMaster* Unit() const;
    std::vector<const RewardMaster*> PurchaseBonuses() const;

    bool IsLesson() const { return Id == 1; }
    // Whether the song has a chart, and a MusicMixMaster for this section. The lesson's song does not need a
    // MusicMixMaster.
    bool IsValid(ChartSectionType mixSection) const;
    // Whether the song can be shown now. With `forceShow`, songs that are not out yet can be shown too.
    bool IsValidTermForceShow(bool forceShow) const;
    int CompareTo(const MusicMaster* other) const { return (Id > other->Id) - (Id < other->Id); }

    const std::string& UnitName() const;
    // The title, or question marks outside the song's term.
    std::string GetNameOrHiddenString() const;
    // Who wrote the lyrics, the music and the arrangement. Somebody with several roles is named once.
    std::string GetAuthors(std::string_view separator) const;

    std::string MusicFileName() const;
    std::string MoviePath() const;
    std::string JacketPathTermUnchecked() const;
    // The path of the cover. Outside the song's term, this is ExpiredJacketPath. But if the song is not out yet and
    // `forceShow` is set, it is HiddenJacketPath.
    std::string JacketPath(bool forceShow) const;

    // Whether players get the song by reading a band's story or by clearing a quest.
    bool HasUnlockInfo() const;
    // Returns where players can win the song. The result is cached until its NextCheckDate.
    const UnlockSource& UpdateUnlockInfo() const;

    // Only the client has the functions from GetUnlockInfo() to PlayPreviewAsync().
    //
    // GetUnlockInfo() returns a text that tells where players can win the song, and a function that takes them there.
    // Both are empty when the song cannot be won.
    std::pair<std::string, std::function<void()>> GetUnlockInfo() const;
    TextureTask GetTextureAsync(bool forceShow = false) const;
    // Returns the key that decrypts the song's sound. All callers share one request to the server. It is only repeated
    // after a failure.
    Task<std::uint64_t> GetEncryptKeyAsync() const;
    Task<std::uint64_t> GetEncryptKeyAsync(CancelToken cancellationToken) const;
    // Plays the song's preview as background music. Does nothing outside the song's term.
    Task<void> PlayPreviewAsync(CancelToken cancellationToken) const;

    mutable UnlockSource CachedUnlockSource; // a cache for UpdateUnlockInfo(); call that function instead
    // a cache for GetEncryptKeyAsync(); call that function instead
    mutable std::shared_ptr<EncryptInfoRequest> CachedEncryptInfoRequest;

    int PrimaryKey() const { return Id; }
    static const RecordTable<MusicMaster>& Describe();
};

// A song that the tutorial offers. It has the same Id as its MusicMaster.
struct TutorialMusicMaster : MasterBase<int, TutorialMusicMaster> {
    int Id = 0;
    int Order = 0;
    Date StartDate;
    Date EndDate;

    int PrimaryKey() const { return Id; }
    static const RecordTable<TutorialMusicMaster>& Describe();
};
