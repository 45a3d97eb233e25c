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
    for (const MusicMixMaster* mix : MusicMixMaster::GetList()) {
        if (mix->Section == ChartSectionType::DJSimulator)
            TestSounds::InstallSheet(mix->Music()->MusicFileName(), {{.Level = 0.3f, .LengthMs = 150'000}},
                                     Fixture::Await(mix->Music()->GetEncryptKeyAsync()));
    }
}
