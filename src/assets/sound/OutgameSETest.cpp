#include "assets/sound/OutgameSE.h"

#include "assets/sound/players/RodArudizu.h"
#include "engine/audio/sheet/CueSheet.h"
#include "engine/testing/EngineTest.h"

namespace {

class OutgameSETest : public EngineTest {};

TEST_F(OutgameSETest, ThePackagedFileContainsEveryInterfaceSound)
{
    const auto sheet = Orvel::Sound::RodArudizu::GetOrAddAcb("OutgameSE");
    ASSERT_TRUE(sheet);
    for (const OutgameSE sound : EnumValues<OutgameSE>()) {
        const auto cue = sheet->Find(std::to_underlying(sound));
        ASSERT_TRUE(cue) << EnumName(sound);
        EXPECT_EQ(cue->Name, EnumName(sound));
        EXPECT_EQ(cue->Category, SoundCategory::Interface);
    }
}

} // namespace
