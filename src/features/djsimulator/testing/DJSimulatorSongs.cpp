#include "features/djsimulator/testing/DJSimulatorSongs.h"

#include "engine/audio/testing/TestSounds.h"
#include "engine/testing/EngineTest.h"
#include "master/music/MusicMixMaster.h"

namespace {

struct Fixture : EngineTest {
    using EngineTest::Await;
};

} // namespace

void DJSimulatorSongs::Install()
{
    std::map<std::uint64_t, Bytes> sheets; // by the key of the song
    for (const MusicMixMaster* mix : MusicMixMaster::GetList()) {
        if (mix->Section != ChartSectionType::DJSimulator)
            continue;
        const std::uint64_t key = Fixture::Await(mix->Music()->GetEncryptKeyAsync());
        Bytes& sheet = sheets[key];
        if (sheet.empty())
            sheet = TestSounds::BuildSheet({{.Level = 0.3f, .LengthMs = 150'000}}, key);
        TestSounds::InstallSheet(mix->Music()->MusicFileName(), sheet);
    }
}
