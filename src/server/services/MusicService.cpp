#include "core/RecordTable.h"
#include "master/music/MusicMaster.h"
#include "server/calls/Routes.h"
#include "server/players/PlayerTexts.h"
#include "server/system/ServerContent.h"
#include "shared/Player.h"
#include "shared/api/IMusicService.h"
#include "shared/resources/SongKeys.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

struct HiddenSong {
    std::vector<int> MedleyMusicIds;
    int MusicId = 0;
    std::string Message;

    static const RecordTable<HiddenSong>& Describe()
    {
        static const RecordTable<HiddenSong> table{
            "HiddenSong",
            {"MedleyMusicIds", &HiddenSong::MedleyMusicIds},
            {"MusicId", &HiddenSong::MusicId},
            {"Message", &HiddenSong::Message},
        };
        return table;
    }
};

struct HiddenSongs {
    static constexpr const char* FileName = "HiddenSongs.json";

    std::vector<HiddenSong> Songs;

    static const RecordTable<HiddenSongs>& Describe()
    {
        static const RecordTable<HiddenSongs> table{"HiddenSongs", {"Songs", &HiddenSongs::Songs}};
        return table;
    }
};

// Returns the hidden song to which this medley leads, or nothing. The server does not store that the player has found
// the song, so the player has to choose the medley again each time. The song is not added to the player's songs,
// because hidden songs count as owned.
std::optional<HiddenMusicInfo> GetHiddenMusic(Call&, const std::vector<int>& musicIds)
{
    for (const HiddenSong& song : ServerContent<HiddenSongs>().Songs)
        if (song.MedleyMusicIds == musicIds && MusicMaster::Get(song.MusicId)->IsValidTerm())
            return HiddenMusicInfo{song.MusicId, song.Message};
    return std::nullopt;
}

MusicEncryptInfo GetMusicInfo(Call&, int musicId)
{
    // The song may have been withdrawn while the player still has it on the screen, and the client calls this method to
    // play its preview. BadRequest would send the client to the title screen, so the status is TermsNotValid.
    Require(MusicMaster::GetOrDefault(musicId) != nullptr, ApiStatusCode::TermsNotValid);
    return SongKeys::InfoOf(musicId);
}

void SetMusicFavoriteDeckName(Call&, int deckId, std::string name)
{
    MusicFavoriteDeck* deck = Player::Data->MusicFavoriteDecks.Find(deckId);
    Require(deck != nullptr, ApiStatusCode::BadRequest);
    CheckPlayerText(name, CommonValueType::MusicFavoriteDeckNameMaxLength, Blank::Refused);
    deck->Name = std::move(name);
}

// `statuses` tells for each list of favourites whether the song belongs to it. Lists without a status stay as they are,
// and a song that is not in the tables is not added.
void SetMusicFavoriteStatus(Call&, int musicId, const std::vector<bool>& statuses)
{
    for (auto& [deckId, deck] : Player::Data->MusicFavoriteDecks) {
        if (deckId >= std::ssize(statuses))
            continue;
        if (!statuses[deckId])
            std::erase(deck.MusicIds, musicId);
        else if (MusicMaster::GetOrDefault(musicId) && !Player::IsFavorite(deckId, musicId))
            deck.MusicIds.push_back(musicId);
    }
}

const Service service([](Routes& routes) {
    routes.On(IMusicService::GetMusicInfoAsync, GetMusicInfo);
    routes.On(IMusicService::GetHiddenMusicAsync, GetHiddenMusic);
    routes.On(IMusicService::SetMusicFavoriteDeckNameAsync, SetMusicFavoriteDeckName);
    routes.On(IMusicService::SetMusicFavoriteStatusAsync, SetMusicFavoriteStatus);
});

} // namespace

} // namespace Server
