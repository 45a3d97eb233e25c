#include "master/music/MusicMaster.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IMusicService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using testing::ElementsAre;

using MusicServiceTest = ServiceTest;

TEST_F(MusicServiceTest, OnlyAnEncryptedSongHasAKey)
{
    auto device = NewPlayer();
    EXPECT_EQ(device.Call(IMusicService::GetMusicInfoAsync, 110001).GetKey(), 0u);
    EXPECT_NE(device.Call(IMusicService::GetMusicInfoAsync, 170001).GetKey(), 0u);
    EXPECT_EQ(device.StatusOf(IMusicService::GetMusicInfoAsync, 99), ApiStatusCode::TermsNotValid);
}

TEST_F(MusicServiceTest, TheRightMedleyOrderRevealsTheHiddenSong)
{
    auto device = NewPlayer();
    const auto found = device.Call(IMusicService::GetHiddenMusicAsync, {140001, 130001, 160001, 150001});
    ASSERT_TRUE(found);
    EXPECT_TRUE(MusicMaster::Get(found->Id)->IsHidden);
    EXPECT_THAT(found->Message, testing::HasSubstr(MusicMaster::Get(found->Id)->Name));
    EXPECT_FALSE(device.Call(IMusicService::GetHiddenMusicAsync, {130001, 140001, 160001, 150001}));
    EXPECT_FALSE(device.Call(IMusicService::GetHiddenMusicAsync, {140001, 130001, 160001}));
}

TEST_F(MusicServiceTest, FavouriteListsIgnoreSongsThatDoNotExist)
{
    auto device = NewPlayer();
    device.Call(IMusicService::SetMusicFavoriteStatusAsync, 120001, {true, true, false, false});
    device.Call(IMusicService::SetMusicFavoriteStatusAsync, 110001, {true});
    device.Call(IMusicService::SetMusicFavoriteStatusAsync, 120001, {true, false, false, false, true});
    device.Call(IMusicService::SetMusicFavoriteStatusAsync, 99, {true, true, true, true});
    device.Call(IMusicService::SetMusicFavoriteDeckNameAsync, 0, "下樓用");
    EXPECT_EQ(device.StatusOf(IMusicService::SetMusicFavoriteDeckNameAsync, 4, "多的"), ApiStatusCode::BadRequest);

    const auto decks = RecordOf(1)->MusicFavoriteDecks;
    EXPECT_EQ(decks.at(0).Name, "下樓用");
    EXPECT_THAT(decks.at(0).MusicIds, ElementsAre(120001, 110001));
    EXPECT_THAT(decks.at(1).MusicIds, ElementsAre());
}

} // namespace
} // namespace Server
