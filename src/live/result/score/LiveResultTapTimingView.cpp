#include "live/result/score/LiveResultTapTimingView.h"

#include "core/Numbers.h"
#include "shared/helpers/AsyncTaskHelper.h"

REGISTER_COMPONENT(LiveResultTapTimingView);

namespace {

std::vector<int> CountBetween(const std::vector<float>& edges, const std::vector<float>& gaps)
{
    std::vector<int> counts(edges.size() - 1);
    for (const float gap : gaps) {
        const auto upperEdge = std::ranges::lower_bound(edges, gap);
        if (upperEdge != edges.begin() && upperEdge != edges.end())
            ++counts[upperEdge - edges.begin() - 1];
    }
    return counts;
}

} // namespace

Task<> LiveResultTapTimingView::AnimateAsync(std::vector<float> gaps)
{
    const std::vector<int> counts = CountBetween(*_lineSeparators, gaps);
    const int most = std::ranges::max(counts);
    if (most == 0)
        co_return;

    std::vector<Task<>> bars;
    for (int index = 0; index < _lines.Count(); ++index)
        bars.push_back(GrowBarAsync(index, static_cast<float>(counts.at(index)) / static_cast<float>(most)));
    co_await WhenAll(std::move(bars));

    const std::vector<int> shares = CountBetween(*_percentSeparators, gaps);
    co_await AsyncTaskHelper::SetIntervalAsync(*this, AnimationDuration, [&](float progress) {
        for (std::size_t index = 0; index < std::min(shares.size(), _percentTexts.size()); ++index) {
            const float percent = static_cast<float>(shares[index]) * 100 / static_cast<float>(gaps.size());
            _percentTexts[index]->SetText(fmt::format("{}%", RoundToInt(percent * progress)));
        }
    });
}

Task<> LiveResultTapTimingView::GrowBarAsync(int index, float height)
{
    for (int frame = 0; frame < index; ++frame)
        co_await NextFrame();
    co_await AsyncTaskHelper::SetIntervalAsync(
        *this, AnimationDuration, [=, this](float progress) { _lines[index]->SetAnchorMax({1, height * progress}); });
}
