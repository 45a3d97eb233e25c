#include "engine/text/DistanceField.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace Engine {

namespace {

constexpr float Far = 1e9f;

// Computes how far each cell of a grid is from a shape, as squared distances. Before Spread(), the caller stores the
// distances of the cells that the shape touches (the seeds), and Far in all other cells. Spread() fills in the other
// cells. Distances beyond `reach` may come out too large.
//
// The stored distances of all seeds must be below 1. In each column, Spread() looks only at the nearest seed above a
// cell and at the nearest one below it. With larger values, a seed further away could give a smaller distance.
//
// Every loop over cells runs along a row, so that the compiler can handle several cells at once.
class SquaredDistances {
public:
    void Reset(int width, int height, int reach, float fill)
    {
        _width = width;
        _height = height;
        _reach = reach;
        _stride = reach + (width + Block - 1) / Block * Block + reach;
        _grid.assign(static_cast<size_t>(_stride) * height, Far);
        for (int y = 0; y < height; ++y)
            std::fill_n(&At(0, y), width, fill);
    }

    float& At(int x, int y) { return _grid[y * _stride + _reach + x]; }

    void Spread()
    {
        _seeds = _grid;
        SpreadAlongColumns(0, _height, 1);
        SpreadAlongColumns(_height - 1, -1, -1);
        for (int y = 0; y < _height; ++y)
            SpreadAlongRow(&At(0, y));
    }

private:
    static constexpr int Block = 16;

    void SpreadAlongColumns(int firstRow, int endRow, int step)
    {
        // For each column: the value of the last seed that the loop has passed, and how many rows ago that was.
        _values.assign(_stride, Far);
        _distances.assign(_stride, 0);
        for (int y = firstRow; y != endRow; y += step) {
            const float* seed = &_seeds[y * _stride];
            float* cell = &_grid[y * _stride];
            float* values = _values.data();
            float* distances = _distances.data();
#pragma clang loop vectorize(enable)
            for (int x = 0; x < _stride; ++x) {
                const float own = seed[x];
                const float value = own < Far ? own : values[x];
                const float distance = own < Far ? 0 : distances[x] + 1;
                values[x] = value;
                distances[x] = distance;
                cell[x] = std::min(cell[x], value + distance * distance);
            }
        }
    }

    void SpreadAlongRow(float* row)
    {
        _row.assign(row - _reach, row - _reach + _stride);
        for (int first = 0; first < _width; first += Block) {
            const float* from = &_row[_reach + first];
            std::array<float, Block> nearest;
            std::copy_n(from, Block, nearest.begin());
            for (int away = 1; away <= _reach; ++away) {
                const float square = static_cast<float>(away * away);
                if (Largest(nearest) <= square)
                    break;
                for (int i = 0; i < Block; ++i)
                    nearest[i] = std::min(nearest[i], std::min(from[i - away], from[i + away]) + square);
            }
            std::ranges::copy(nearest, row + first);
        }
    }

    static float Largest(const std::array<float, Block>& values)
    {
        std::array<float, Block / 4> largest;
        for (int i = 0; i < Block / 4; ++i)
            largest[i] = std::max(std::max(values[i], values[i + 4]), std::max(values[i + 8], values[i + 12]));
        return std::max(std::max(largest[0], largest[1]), std::max(largest[2], largest[3]));
    }

    int _width = 0;
    int _height = 0;
    int _reach = 0;
    int _stride = 0;
    std::vector<float> _grid;
    std::vector<float> _seeds;
    std::vector<float> _values;
    std::vector<float> _distances;
    std::vector<float> _row;
};

// The distances are computed on a grid this many times finer than the field.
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

    const int reach = (spread + 1) * Fineness;
    // Static, so that the grids keep their memory: allocating it anew would take longer than all the rest.
    static SquaredDistances toInk;
    static SquaredDistances toPaper;
    toInk.Reset(field.width * Fineness, field.height * Fineness, reach, Far);
    toPaper.Reset(field.width * Fineness, field.height * Fineness, reach, 0);
    for (int y = 0; y < coverage.height; ++y) {
        for (int x = 0; x < coverage.width; ++x) {
            const uint8_t covered = coverage.pixels[y * coverage.width + x];
            if (covered == 0)
                continue;
            // The outline crosses a partly covered pixel. `outside` is the distance of the outline from the middle of
            // the pixel, and is positive when the middle lies outside the glyph.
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
