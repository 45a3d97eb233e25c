#include "net/DifferencesFromServer.h"

#include "net/ApiClient.h"
#include "net/testing/LoggedInTest.h"
#include "shared/api/IMusicService.h"

namespace {

using testing::ElementsAre;
using testing::StartsWith;

using DifferencesFromServerTest = LoggedInTest;

TEST_F(DifferencesFromServerTest, EachValueThatDiffersFromTheServersIsListed)
{
    ASSERT_THAT(Await(DifferencesFromServerAsync()), testing::IsEmpty());
    Player::Data->Profile->Nickname = "改名";
    Player::Data->UserDecks.at(1).CardIds.clear();
    Player::Data->ClubDecks.at(1).ItemIds[1] = 5;
    Player::UpdateEpisodes({{EpisodeCategory::Map, 1, Shared::Objects::EpisodeStatus::ReadCompleted}});
    EXPECT_THAT(Await(DifferencesFromServerAsync()),
                ElementsAre(StartsWith("club 1 spot 1 is '5' in the game"), StartsWith("deck 1 is"),
                            StartsWith("episode Map 1 is '2' in the game"), StartsWith("name is '改名' in the game")));
}

// When a song's favorite lists are saved unchanged, the client moves the song to the end of each list, but the server
// leaves it where it was.
TEST_F(DifferencesFromServerTest, TheOrderOfFavoriteSongsIsNoDifference)
{
    const std::vector<bool> lists{true, false, false, false};
    for (const int song : {120001, 110001, 120001}) {
        Await(ApiClient::Create<Shared::Services::IMusicService>().SetMusicFavoriteStatusAsync(song, lists));
        Player::UpdateMusicFavoriteDeck(song, lists);
    }
    EXPECT_THAT(Await(DifferencesFromServerAsync()), testing::IsEmpty());
}

} // namespace
