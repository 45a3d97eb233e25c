#include "features/djsimulator/testing/DJSimulatorSongs.h"

#include "engine/audio/testing/TestSounds.h"
#include "master/music/MusicMixMaster.h"

Task<> DJSimulatorSongs::InstallAsync()
{
    for (const MusicMixMaster* mix : MusicMixMaster::GetList()) {
        if (mix->Section == ChartSectionType::Full)
            TestSounds::InstallSheet(mix->Music()->MusicFileName(),
                                     {{.Level = 0.3f, .LengthMs = static_cast<int>(mix->EndTime * 1000)}},
                                     co_await mix->Music()->GetEncryptKeyAsync());
    }
}
