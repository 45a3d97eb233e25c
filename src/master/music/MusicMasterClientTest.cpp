#include "master/music/MusicMaster.h"

#include "engine/audio/testing/TestSounds.h"
#include "engine/net/RpcError.h"
#include "net/testing/LoggedInTest.h"
#include "shared/resources/SongKeys.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class MusicMasterClientTest : public LoggedInTest {
protected:
    MusicMasterClientTest() { _server.TakeCalls(); }

    const MusicMaster* _song = MusicMaster::First([](const MusicMaster* song) { return song->IsValidTerm(); });
};

TEST_F(MusicMasterClientTest, SimultaneousRequestsForAKeyShareOneCall)
{
    _server.Command("fail GetMusicInfoAsync 124");
    const Task<std::uint64_t> firstRefused = _song->GetEncryptKeyAsync(), secondRefused = _song->GetEncryptKeyAsync();
    EXPECT_THROW(Await(firstRefused), RpcError);
    EXPECT_THROW(Await(secondRefused), RpcError);
    EXPECT_THAT(_server.TakeCalls(), ElementsAre("IMusicService/GetMusicInfoAsync"));

    const Task<std::uint64_t> first = _song->GetEncryptKeyAsync(), second = _song->GetEncryptKeyAsync();
    Await(first);
    Await(second);
    Await(_song->GetEncryptKeyAsync());
    EXPECT_THAT(_server.TakeCalls(), ElementsAre("IMusicService/GetMusicInfoAsync"));
}

TEST_F(MusicMasterClientTest, APreviewDoesNotStartForADeselectedSong)
{
    TestSounds::InstallSheet(_song->MusicFileName(), {{.Id = 0}, {.Id = 1}});

    Await(MusicMaster{.Id = _song->Id}.PlayPreviewAsync({}));
    EXPECT_THAT(_server.TakeCalls(), IsEmpty());

    CancelSource selection;
    const Task<> abandoned = _song->PlayPreviewAsync(selection.Token());
    selection.Cancel();
    StepUntil([&] { return abandoned.IsCancelled(); });
    Step(2);
    EXPECT_THAT(TestSounds::PlayingCueIds(), IsEmpty());

    Await(_song->PlayPreviewAsync({}));
    Step(2);
    EXPECT_THAT(TestSounds::PlayingCueIds(), ElementsAre(1));
}

TEST_F(MusicMasterClientTest, TheServersKeyOpensAnEncipheredSong)
{
    const auto keyOf = [](const MusicMaster* song) { return SongKeys::InfoOf(song->Id).GetKey(); };
    const MusicMaster* song = MusicMaster::First([&](const MusicMaster* row) { return keyOf(row) != 0; });
    TestSounds::InstallSheet(song->MusicFileName(), {{.Id = 0}, {.Id = 1}}, keyOf(song));

    EXPECT_EQ(Await(song->GetEncryptKeyAsync()), keyOf(song));
    Await(song->PlayPreviewAsync({}));
    Step(2);
    EXPECT_THAT(TestSounds::PlayingCueIds(), ElementsAre(1));
}

} // namespace
