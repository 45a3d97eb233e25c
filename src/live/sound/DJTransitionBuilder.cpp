#include "live/sound/DJTransitionBuilder.h"

#include "shared/logic/OpenKeyUtility.h"

namespace {

constexpr int ShortTransitionBeats = 4;
constexpr int LongTransitionBeats = 8;

} // namespace

std::shared_ptr<DJTransitionBase> DJTransitionBuilder::Create(const MusicMixMaster& prevSong,
                                                              const MusicMixMaster& nextSong)
{
    if (!prevSong.EnableLongMixEnd || !nextSong.EnableLongMixStart)
        return std::make_shared<EchoCutInDJTransition>(prevSong, nextSong);

    // Keep this a division of floats, although the result is stored as a double. If doubles were divided, a result that
    // is very close to one of the limits below could be on the other side of the limit. The two songs would then get
    // another transition than now.
    const double faster = nextSong.StartTimeBpm / prevSong.EndTimeBpm - 1;
    if (0.97 < faster && faster < 1.05)
        return std::make_shared<LongMixDJTransition>(prevSong, nextSong, ShortTransitionBeats, 0.5f);
    if (-0.525 < faster && faster < -0.485)
        return std::make_shared<LongMixDJTransition>(prevSong, nextSong, ShortTransitionBeats, 2);
    if (faster > 0.2 || faster < -0.12)
        return std::make_shared<EchoCutInDJTransition>(prevSong, nextSong);
    if (faster > 0.1 || faster < -0.06)
        return std::make_shared<CutInDJTransition>(prevSong, nextSong);

    const bool blendsWell = faster <= 0.05 && faster >= -0.03
                            && OpenKeyUtility::IsMatchKey(prevSong.Music()->OpenKey, nextSong.Music()->OpenKey);
    return std::make_shared<LongMixDJTransition>(prevSong, nextSong,
                                                 blendsWell ? LongTransitionBeats : ShortTransitionBeats, 1);
}

float DJTransitionBuilder::GetFastestMixBeginTime(const MusicMixMaster& song)
{
    return song.EndTime - song.EndDiffTimeByBeats(LongTransitionBeats);
}
