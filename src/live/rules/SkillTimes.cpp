#include "live/rules/SkillTimes.h"

#include "core/Combinations.h"
#include "ui/extensions/EnumerableExtensions.h"

namespace {

// Compares sets of times, and keeps the set whose gaps differ least. When several sets are equally even, keeps the
// first.
class EvenestTimes {
public:
    void Consider(const std::vector<float>& gaps, const auto& makeTimes)
    {
        const float variance = EnumerableExtensions::GetVariance(gaps);
        if (Times.empty() || variance < _variance) {
            _variance = variance;
            Times = makeTimes();
        }
    }

    std::vector<float> Times;

private:
    float _variance = 0;
};

std::vector<float> GapsBetween(float startTime, const std::vector<float>& times, float endTime)
{
    std::vector<float> gaps;
    for (const float time : times)
        gaps.push_back(time - std::exchange(startTime, time));
    gaps.push_back(endTime - startTime);
    return gaps;
}

// Distributes `left` items among the entries from `index` on, in every possible way, and calls `visit` for each way.
void Distribute(std::vector<int>& shares, std::size_t index, int left, const std::function<void()>& visit)
{
    if (index + 1 == shares.size()) {
        shares[index] = left;
        return visit();
    }
    for (shares[index] = 0; shares[index] <= left; ++shares[index])
        Distribute(shares, index + 1, left - shares[index], visit);
}

std::vector<float> FillGaps(float startTime, float endTime, const std::vector<float>& given, int missing)
{
    const std::vector<float> gaps = GapsBetween(startTime, given, endTime);
    std::vector<int> extras(gaps.size());
    EvenestTimes evenest;
    Distribute(extras, 0, missing, [&] {
        std::vector<float> steps;
        for (std::size_t gap = 0; gap < gaps.size(); ++gap)
            steps.push_back(gaps[gap] / static_cast<float>(extras[gap] + 1));
        evenest.Consider(steps, [&] {
            std::vector<float> times;
            for (std::size_t gap = 0; gap < gaps.size(); ++gap) {
                const float opening = gap == 0 ? startTime : given[gap - 1];
                for (int step = gap == 0 ? 1 : 0; step <= extras[gap]; ++step)
                    times.push_back(opening + steps[gap] * static_cast<float>(step));
            }
            return times;
        });
    });
    return evenest.Times;
}

} // namespace

std::vector<float> ChooseSkillTimes(float startTime, float endTime, std::vector<float> proposed, int count)
{
    if (std::ssize(proposed) < count)
        return FillGaps(startTime, endTime, proposed, count - static_cast<int>(proposed.size()));

    EvenestTimes evenest;
    for (const std::vector<float>& subset : CreateCombination(std::move(proposed), count))
        evenest.Consider(GapsBetween(startTime, subset, endTime), [&] { return subset; });
    return evenest.Times;
}
