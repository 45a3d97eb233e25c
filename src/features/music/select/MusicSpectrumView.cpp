#include "features/music/select/MusicSpectrumView.h"

#include "engine/audio/Audio.h"

#include <numeric>

REGISTER_COMPONENT(MusicSpectrumView);

void MusicSpectrumView::SplitBandsOnLogScale(std::span<const float> linearLevels, std::span<float> bars)
{
    const auto bandAt = [&](std::size_t edge) {
        return static_cast<std::size_t>(std::pow(linearLevels.size(), static_cast<double>(edge) / bars.size()));
    };
    for (std::size_t bar = 0; bar < bars.size(); ++bar) {
        const auto bands = linearLevels.first(bandAt(bar + 1)).subspan(bandAt(bar) - 1);
        bars[bar] = std::accumulate(bands.begin(), bands.end(), 0.f) / static_cast<float>(bands.size());
    }
}

void MusicSpectrumView::Update()
{
    _levels.resize(_lines.size());
    SplitBandsOnLogScale(Audio::MasterSpectrum().Levels, _levels);
    for (std::size_t bar = 0; bar < _levels.size(); ++bar) {
        const float loudness = std::log10(std::max(_levels[bar], 1.f));
        _maxValue = std::max(*_maxValue, loudness);
        _lines[bar]->SetScale({1, loudness > 0 ? loudness / _maxValue : 0, 1});
    }
}
