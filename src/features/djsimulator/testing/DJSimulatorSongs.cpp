#include "features/djsimulator/testing/DJSimulatorSongs.h"

#include "engine/audio/testing/TestSounds.h"
#include "master/music/MusicMixMaster.h"

Task<> DJSimulatorSongs::InstallAsync()
{
    for (const MusicMixMaster* mix : MusicMixMaster::GetList()) {
        if (mix->Section == ChartSectionType::DJSimulator)
            TestSounds::InstallSheet(mix->Music()->MusicFileName(), {{.Level = 0.3f, .LengthMs = 150'000}},
                                     co_await mix->Music()->GetEncryptKeyAsync());
    }
}
