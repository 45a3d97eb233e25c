#include "engine/graphics/mesh/CornerMesh.h"

#include "engine/graphics/Texture.h"

#include <algorithm>
#include <cmath>
#include <map>

namespace Engine {
namespace {

constexpr float MostPixels = 80 * 80;

constexpr int SheetSide = 1024;
// The pictures on the sheet have this many times the resolution of the screen. With a lower resolution, the sharpness
// of an edge would depend on its exact position on the screen.
constexpr int Fineness = 4;
// Radii and line widths are rounded to this many steps per pixel, so that similar corners share a picture.
constexpr float StepsPerPixel = 8;
// Additional pixels around each picture on the sheet. Otherwise smooth scaling would mix its edge with the pictures
// beside it.
constexpr int Margin = 2;
// How far the smooth edge of a shape reaches to either side of its outline, in pixels of the screen.
constexpr float SmoothEdge = 0.5f;

// Where the picture of a corner lies on its sheet, in texture coordinates. The picture shows an upper right corner. The
// other three corners are drawn with the same picture, mirrored.
struct Corner {
    std::shared_ptr<Texture> sheet;
    Vector2 arcCenter;
    // the upper right corner of the picture, half a screen pixel beyond the outline, where the smooth edge ends
    Vector2 end;
};

// Returns which fraction of a pixel is covered. `distance` tells how far the pixel lies outside the outline; it is
// negative inside. With a line width above 0, only the line covers pixels, and not the area that it surrounds.
float Coverage(float distance, float lineWidth)
{
    const float inOutline = std::clamp(SmoothEdge - distance, 0.0f, 1.0f);
    return lineWidth > 0 ? std::min(inOutline, std::clamp(SmoothEdge + distance + lineWidth, 0.0f, 1.0f)) : inOutline;
}

// Draws each corner on a sheet when it is first needed, and keeps it there.
class CornerCache {
public:
    static CornerCache& Shared()
    {
        // The cache is never destroyed. Otherwise its textures could be destroyed at the end of the program, when the
        // graphics driver has already ended.
        static auto* const cache = new CornerCache;
        return *cache;
    }

    // `radius` and `lineWidth` are in pixels of the screen. With a line width of 0, the corner is filled.
    const Corner& Get(float radius, float lineWidth)
    {
        radius = std::round(radius * StepsPerPixel) / StepsPerPixel;
        lineWidth = std::round(lineWidth * StepsPerPixel) / StepsPerPixel;
        const auto [entry, isNew] = _corners.try_emplace({radius, lineWidth});
        if (isNew)
            entry->second = Draw(radius, lineWidth);
        return entry->second;
    }

private:
    Corner Draw(float radius, float lineWidth)
    {
        const float reach = (radius + SmoothEdge) * Fineness;
        const int side = int(std::ceil(reach)) + 2 * Margin;
        Bitmap pixels(side, side, PixelFormat::Alpha);
        const auto beyondCenter = [](int pixel) { return std::max(0.0f, (float(pixel - Margin) + 0.5f) / Fineness); };
        for (int y = 0; y < side; ++y) {
            for (int x = 0; x < side; ++x) {
                const float distance = std::hypot(beyondCenter(x), beyondCenter(y)) - radius;
                pixels.Row(side - 1 - y)[x] = std::uint8_t(std::lround(255 * Coverage(distance, lineWidth)));
            }
        }

        const auto [left, top] = TakeRoom(side);
        _sheet->WritePixels(pixels, left, top);
        const Vector2 center{float(left + Margin), float(SheetSide - top - side + Margin)};
        return {_sheet, center / SheetSide, (center + Vector2{reach, reach}) / SheetSide};
    }

    // Returns the left column and the top row of a free square on the sheet, and marks the square as taken. The squares
    // stand side by side on shelves, one below the other. When the sheet is full, begins a new one.
    std::pair<int, int> TakeRoom(int side)
    {
        if (_shelfEnd + side > SheetSide) {
            _shelfTop += _shelfHeight;
            _shelfEnd = _shelfHeight = 0;
        }
        if (!_sheet || _shelfTop + side > SheetSide) {
            _sheet = std::make_shared<Texture>(Bitmap(SheetSide, SheetSide, PixelFormat::Alpha),
                                               TextureOptions{.readable = true});
            _shelfEnd = _shelfTop = _shelfHeight = 0;
        }
        _shelfHeight = std::max(_shelfHeight, side);
        return {std::exchange(_shelfEnd, _shelfEnd + side), _shelfTop};
    }

    std::map<std::pair<float, float>, Corner> _corners; // by radius and line width
    std::shared_ptr<Texture> _sheet;
    int _shelfEnd = 0;
    int _shelfTop = 0;
    int _shelfHeight = 0;
};

} // namespace

bool CornerMesh::Suits(const RoundedBox& outline, float lineWidth, float pixelsPerUnit)
{
    const float radius = outline.radii.topLeft;
    // The picture of a corner must contain the whole line, which is at least one pixel wide, with its smooth edge.
    const float leastRadius = std::max(lineWidth * pixelsPerUnit, 1.0f) + SmoothEdge;
    return outline.radii == CornerRadii::All(radius) && radius * pixelsPerUnit >= leastRadius
           && outline.box.width * outline.box.height * pixelsPerUnit * pixelsPerUnit <= MostPixels;
}

void CornerMesh::AddLine(const RoundedBox& outline, float width, Color color)
{
    // A line that is thinner than a pixel is drawn one pixel wide, but paler.
    const Color paler = color.WithAlpha(color.a * std::min(1.0f, width / _pixelWidth));
    Add(outline, std::max(width, _pixelWidth), [&](Vector2 point) { return Vertex{point, paler}; });
}

// Divides the rectangle into 3 × 3 fields: four corners, four sides and the middle. Each corner shows the picture from
// the sheet. A side looks the same along its whole length, so a single row or column of the picture is stretched over
// the side. The middle is covered completely, so a single pixel is stretched over it. With a line width above 0, only
// the line is drawn, and the middle stays empty.
void CornerMesh::Add(const RoundedBox& outline, float lineWidth, Paint paint)
{
    const float radius = outline.radii.topLeft;
    const Corner& corner = CornerCache::Shared().Get(radius / _pixelWidth, lineWidth / _pixelWidth);
    const Box outer = outline.box.Expanded(SmoothEdge * _pixelWidth);
    const Box inner = outline.box.Expanded(-radius);
    const float columns[] = {outer.Left(), inner.Left(), inner.Right(), outer.Right()};
    const float rows[] = {outer.Bottom(), inner.Bottom(), inner.Top(), outer.Top()};

    _mesh.Use(corner.sheet);
    const auto first = std::uint32_t(_mesh.vertices.size());
    for (int row = 0; row < 4; ++row) {
        for (int column = 0; column < 4; ++column) {
            Vertex vertex = paint({columns[column], rows[row]});
            vertex.uv = {column % 3 == 0 ? corner.end.x : corner.arcCenter.x,
                         row % 3 == 0 ? corner.end.y : corner.arcCenter.y};
            _mesh.AddVertex(vertex);
        }
    }
    for (std::uint32_t row = 0; row < 3; ++row) {
        for (std::uint32_t column = 0; column < 3; ++column) {
            const bool isHollow = row == 1 && column == 1 && lineWidth > 0;
            if (isHollow || columns[column] >= columns[column + 1] || rows[row] >= rows[row + 1])
                continue;
            const std::uint32_t corners = first + row * 4 + column;
            _mesh.AddTriangle(corners, corners + 4, corners + 5);
            _mesh.AddTriangle(corners + 5, corners + 1, corners);
        }
    }
}

} // namespace Engine
