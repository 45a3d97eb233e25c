#include "engine/text/DistanceField.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

constexpr float Far = 1e9f;

// Squared distances to the nearest seed, as the lower envelope of one parabola per pixel: columns first, then rows.
class SquaredDistances {
public:
    SquaredDistances(int width, int height, float fill)
        : _width(width),
          _height(height),
          _grid(static_cast<size_t>(width) * height, fill),
          _heights(std::max(width, height)),
          _apexes(_heights.size()),
          _borders(_heights.size() + 1)
    {
    }

    float& At(int x, int y) { return _grid[y * _width + x]; }

    void Spread()
    {
        for (int x = 0; x < _width; ++x)
            SpreadLine(&At(x, 0), _width, _height);
        for (int y = 0; y < _height; ++y)
            SpreadLine(&At(0, y), 1, _width);
    }

private:
    void SpreadLine(float* line, int stride, int length)
    {
        float* heights = _heights.data();
        int* apexes = _apexes.data();
        float* borders = _borders.data();

        int last = -1;
        for (int i = 0; i < length; ++i) {
            heights[i] = line[i * stride];
            if (heights[i] >= Far)
                continue;
            float border = -Far;
            for (; last >= 0; --last) {
                const int apex = apexes[last];
                border = (heights[i] - heights[apex] + static_cast<float>(i * i - apex * apex))
                         / static_cast<float>(2 * (i - apex));
                if (border > borders[last])
                    break;
            }
            apexes[++last] = i;
            borders[last] = border;
        }
        if (last < 0)
            return;

        borders[last + 1] = Far;
        for (int i = 0, parabola = 0; i < length; ++i) {
            while (borders[parabola + 1] < static_cast<float>(i))
                ++parabola;
            const int apex = apexes[parabola];
            line[i * stride] = heights[apex] + static_cast<float>((i - apex) * (i - apex));
        }
    }

    int _width;
    int _height;
    std::vector<float> _grid;
    std::vector<float> _heights;
    std::vector<int> _apexes;
    std::vector<float> _borders;
};

// The outline is found on a grid this many times finer than the field.
constexpr int Fineness = DistanceFieldFineness;

int FloorToField(int fine)
{
    return static_cast<int>(std::floor(static_cast<float>(fine) / Fineness));
}

} // namespace

GlyphBitmap ToDistanceField(const GlyphBitmap& coverage, int spread)
{
    if (coverage.pixels.empty())
        return {};

    GlyphBitmap field;
    field.left = FloorToField(coverage.left) - spread;
    field.top = -FloorToField(-coverage.top) + spread;
    const int marginLeft = coverage.left - field.left * Fineness;
    const int marginTop = field.top * Fineness - coverage.top;
    field.width = (marginLeft + coverage.width + Fineness - 1) / Fineness + spread;
    field.height = (marginTop + coverage.height + Fineness - 1) / Fineness + spread;

    SquaredDistances toInk(field.width * Fineness, field.height * Fineness, Far);
    SquaredDistances toPaper(field.width * Fineness, field.height * Fineness, 0);
    for (int y = 0; y < coverage.height; ++y) {
        for (int x = 0; x < coverage.width; ++x) {
            const uint8_t covered = coverage.pixels[y * coverage.width + x];
            if (covered == 0)
                continue;
            // In a pixel that is partly covered, the outline passes this far from the middle.
            const float outside = 0.5f - static_cast<float>(covered) / 255;
            toInk.At(x + marginLeft, y + marginTop) = outside > 0 ? outside * outside : 0;
            toPaper.At(x + marginLeft, y + marginTop) = covered == 255 ? Far : outside < 0 ? outside * outside : 0;
        }
    }
    toInk.Spread();
    toPaper.Spread();

    const float levelsPerSum = 127.5f / static_cast<float>(spread * Fineness * Fineness * Fineness);
    field.pixels.reserve(static_cast<size_t>(field.width) * field.height);
    for (int y = 0; y < field.height; ++y) {
        for (int x = 0; x < field.width; ++x) {
            float inside = 0;
            for (int fineY = y * Fineness; fineY < (y + 1) * Fineness; ++fineY)
                for (int fineX = x * Fineness; fineX < (x + 1) * Fineness; ++fineX)
                    inside += std::sqrt(toPaper.At(fineX, fineY)) - std::sqrt(toInk.At(fineX, fineY));
            field.pixels.push_back(static_cast<uint8_t>(std::clamp(128 + inside * levelsPerSum, 0.0f, 255.0f)));
        }
    }
    return field;
}

} // namespace Engine
