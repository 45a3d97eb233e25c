#include "engine/graphics/mesh/CornerMesh.h"

#include "engine/graphics/Texture.h"

#include <algorithm>
#include <cmath>
#include <map>

namespace Engine {
namespace {

constexpr float MostPixels = 80 * 80;

constexpr int SheetSide = 1024;
// One pixel of the screen is as wide as this many pixels of the sheet. On a coarser sheet, some edges would look less
// sharp than others, depending on where they lie between two pixels of the screen.
constexpr int Fineness = 4;
// Radii and line widths are rounded to this many steps per pixel, so that similar corners share a picture.
constexpr float StepsPerPixel = 8;
// Additional pixels around each picture on the sheet. Otherwise smooth scaling would mix its edge with the pictures
// beside it.
constexpr int Margin = 2;

// Where the upper right corner of an outline lies on the sheet, in texture coordinates.
struct Corner {
    std::shared_ptr<Texture> sheet;
    Vector2 arcCenter;
    Vector2 end; // the picture's outer corner, half a screen pixel outside the outline, where the edge has faded out
};

// Returns which fraction of a pixel is covered. `distance` tells how far the pixel lies outside the outline; it is
// negative inside. With a line width above 0, only the line covers pixels, and not the area that it surrounds.
float Coverage(float distance, float lineWidth)
{
    const float inOutline = std::clamp(0.5f - distance, 0.0f, 1.0f);
    return lineWidth > 0 ? std::min(inOutline, std::clamp(0.5f + distance + lineWidth, 0.0f, 1.0f)) : inOutline;
}

class Sheet {
public:
    static Sheet& Shared()
    {
        // This sheet is never destroyed. Otherwise its textures could be destroyed at the end of the program, when the
        // graphics driver has already ended.
        static auto* const sheet = new Sheet;
        return *sheet;
    }

    // `radius` and `lineWidth` are in pixels of the screen. With a line width of 0, the corner is filled.
    const Corner& Get(float radius, float lineWidth)
    {
        const auto steps = [](float pixels) { return int(std::lround(pixels * StepsPerPixel)); };
        const auto [entry, isNew] = _corners.try_emplace({steps(radius), steps(lineWidth)});
        if (isNew)
            entry->second = Draw(float(steps(radius)) / StepsPerPixel, float(steps(lineWidth)) / StepsPerPixel);
        return entry->second;
    }

private:
    Corner Draw(float radius, float lineWidth)
    {
        const float reach = (radius + 0.5f) * Fineness;
        const int side = int(std::ceil(reach)) + 2 * Margin;
        Bitmap pixels(side, side, PixelFormat::Alpha);
        const auto beyondCenter = [](int pixel) { return std::max(0.0f, (float(pixel - Margin) + 0.5f) / Fineness); };
        for (int y = 0; y < side; ++y) {
            for (int x = 0; x < side; ++x) {
                const float distance = std::hypot(beyondCenter(x), beyondCenter(y)) - radius;
                pixels.Row(side - 1 - y)[x] = std::uint8_t(std::lround(255 * Coverage(distance, lineWidth)));
            }
        }

        MakeRoom(side);
        _sheet->WritePixels(pixels, _column, _shelfTop);
        const Vector2 center{float(_column + Margin), float(SheetSide - _shelfTop - side + Margin)};
        _column += side;
        return {_sheet, center / SheetSide, (center + Vector2{reach, reach}) / SheetSide};
    }

    // Finds a place for a corner. The corners stand in rows on the sheet. When the sheet is full, begins a new one.
    void MakeRoom(int side)
    {
        if (_column + side > SheetSide) {
            _shelfTop += _shelfHeight;
            _column = _shelfHeight = 0;
        }
        if (!_sheet || _shelfTop + side > SheetSide) {
            _sheet = std::make_shared<Texture>(Bitmap(SheetSide, SheetSide, PixelFormat::Alpha),
                                               TextureOptions{.readable = true});
            _column = _shelfTop = _shelfHeight = 0;
        }
        _shelfHeight = std::max(_shelfHeight, side);
    }

    std::map<std::pair<int, int>, Corner> _corners;
    std::shared_ptr<Texture> _sheet;
    int _column = 0;
    int _shelfTop = 0;
    int _shelfHeight = 0;
};

} // namespace

bool CornerMesh::Suits(const RoundedBox& outline, float lineWidth, float pixelsPerUnit)
{
    const auto& [topLeft, topRight, bottomRight, bottomLeft] = outline.radii;
    const bool isEven = topLeft == topRight && topLeft == bottomRight && topLeft == bottomLeft;
    return isEven && topLeft * pixelsPerUnit >= std::max(lineWidth * pixelsPerUnit, 1.0f) + 0.5f
           && outline.box.width * outline.box.height * pixelsPerUnit * pixelsPerUnit <= MostPixels;
}

void CornerMesh::AddLine(const RoundedBox& outline, float width, Color color)
{
    // A line that is thinner than a pixel is drawn one pixel wide, but paler.
    const Color paler = color.WithAlpha(color.a * std::min(1.0f, width / _pixel));
    Add(outline, std::max(width, _pixel), [&](Vector2 point) { return Vertex{point, paler}; });
}

// Divides the rectangle into 3 × 3 fields: the four corners, the four sides between them, and the middle. Along a side
// and in the middle, the picture does not change, so the same pixels of the sheet are stretched.
void CornerMesh::Add(const RoundedBox& outline, float lineWidth, Paint paint)
{
    const float radius = outline.radii.topLeft;
    const Corner& corner = Sheet::Shared().Get(radius / _pixel, lineWidth / _pixel);
    const Box outer = outline.box.Expanded(_pixel / 2);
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
