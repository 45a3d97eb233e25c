#include "shared/logic/SongListGenerator.h"

#include "core/Random.h"
#include "master/music/MusicMixMaster.h"
#include "shared/logic/OpenKeyUtility.h"

namespace {

constexpr int BestBpmRating = 23;
constexpr int NearBpmRating = 12;
constexpr int SameUnitOrComposerRating = 5;
constexpr int SameSongRating = 5;
constexpr int SectionTrendRating = 5;
constexpr int FillListTryCount = 10;

int RateTempos(float previousBpm, float nextBpm)
{
    struct Window {
        float Above, Below;
        int Rating;
    };
    // The changes of tempo that get a rating: to nearly the same tempo, to a slightly different one, to twice the
    // tempo, and to half the tempo.
    constexpr Window Windows[] = {{-0.02f, 0.04f, BestBpmRating},
                                  {-0.04f, 0.08f, NearBpmRating},
                                  {0.97f, 1.05f, BestBpmRating},
                                  {-0.525f, -0.485f, BestBpmRating}};
    const float change = nextBpm / previousBpm - 1;
    for (const Window& window : Windows) {
        if (window.Above < change && change < window.Below)
            return window.Rating;
    }
    return 0;
}

bool ShareMakers(const MusicMaster& one, const MusicMaster& other)
{
    // Units with this id or a higher one are not bands. Sharing such a unit does not make two songs related.
    constexpr int FirstSpecialUnitId = 10;
    return (one.UnitPrimaryKey < FirstSpecialUnitId && one.UnitPrimaryKey == other.UnitPrimaryKey)
           || one.Composer == other.Composer || one.Arranger == other.Arranger;
}

struct BestSongOrder {
    SongListGenerator::Songs Songs;
    int Rating = std::numeric_limits<int>::min();

    void Offer(const SongListGenerator::Songs& order)
    {
        if (const int rating = SongListGenerator::CalcRating(order); rating > Rating)
            *this = {order, rating};
    }
};

} // namespace

SongListGenerator::Songs SongListGenerator::Generate(Songs songs)
{
    BestSongOrder best;
    Permute(std::move(songs), [&best](const Songs& order) { best.Offer(order); }, &MusicMaster::Id);
    return best.Songs;
}

SongListGenerator::Songs SongListGenerator::FillSongList(Songs songs, const Songs& candidates, int totalLength)
{
    const auto draw = [&] { return candidates.at(Random::Shared().Int(0, static_cast<int>(candidates.size()))); };
    if (songs.empty())
        songs.push_back(draw());
    const std::size_t given = songs.size();
    songs.resize(totalLength);

    BestSongOrder best;
    for (int attempt = 0; attempt < FillListTryCount; ++attempt) {
        for (std::size_t place = given; place < songs.size(); ++place)
            songs[place] = draw();
        best.Offer(songs);
    }
    return best.Songs;
}

int SongListGenerator::CalcRating(const Songs& order)
{
    using enum ChartSectionType;
    int rating = CalcSectionTrendRating(order.at(0), Begin);
    const auto mixes = MusicMixMaster::CreateMixList(order);
    for (std::size_t place = 1; place < order.size(); ++place) {
        if (order[place]->Id == order[place - 1]->Id)
            rating += SameSongRating;
        else
            rating += CalcSectionTrendRating(order[place], place + 1 == order.size() ? End : Middle)
                      + CalcRating(mixes[place - 1].value(), mixes[place].value());
    }
    return rating;
}

int SongListGenerator::CalcRating(const MusicMixMaster& previous, const MusicMixMaster& next)
{
    return OpenKeyUtility::CalcRating(previous.Music(), next.Music())
           + RateTempos(previous.EndTimeBpm, next.StartTimeBpm)
           + (ShareMakers(*previous.Music(), *next.Music()) ? SameUnitOrComposerRating : 0);
}

int SongListGenerator::CalcSectionTrendRating(const MusicMaster* music, ChartSectionType section)
{
    if (music->SectionTrend == ChartSectionType::Full)
        return SectionTrendRating;
    return SectionTrendRating * (2 - std::abs(std::to_underlying(music->SectionTrend) - std::to_underlying(section)));
}
