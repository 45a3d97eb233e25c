#include "live/sound/DJTransitionBuilder.h"
#include "master/testing/FillTable.h"

namespace {

// The player can put the songs of a medley in any order. Not every pair of songs can blend: between some songs, the
// music cuts from one to the next. But each song must have at least one other song into which it blends.
TEST(SongTransitions, EverySongCanBlendIntoAtLeastOneOther)
{
    UsePackedTables();
    std::vector<const MusicMixMaster*> mixes;
    for (const MusicMaster* song : MusicMaster::GetList())
        if (!song->IsLesson())
            mixes.push_back(MusicMixMaster::Get({song->Id, ChartSectionType::Middle}));

    std::set<std::string> kinds;
    for (const MusicMixMaster* prev : mixes) {
        bool hasPartner = false;
        for (const MusicMixMaster* next : mixes) {
            if (next == prev)
                continue;
            const auto transition = DJTransitionBuilder::Create(*prev, *next);
            if (!dynamic_cast<const LongMixDJTransition*>(transition.get())) {
                kinds.insert(dynamic_cast<const EchoCutInDJTransition*>(transition.get()) ? "echo" : "cut");
                continue;
            }
            hasPartner = true;
            const float endingBeats = (prev->EndTime - transition->TransitionStartTime()) / prev->EndDiffTimeByBeats(1);
            const float nextBeats = (next->StartTime - transition->NextSongCuePoint()) / next->StartDiffTimeByBeats(1);
            kinds.insert(fmt::format("{:.0f} beats to {:.0f}", endingBeats, nextBeats));
        }
        EXPECT_TRUE(hasPartner) << prev->MusicPrimaryKey;
    }
    EXPECT_THAT(kinds, testing::UnorderedElementsAre("echo", "cut", "4 beats to 4", "8 beats to 8", "2 beats to 4",
                                                     "8 beats to 4"));
}

} // namespace
