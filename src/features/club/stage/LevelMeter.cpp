#include "features/club/stage/LevelMeter.h"

#include "engine/graphics/world/Sprite.h"

REGISTER_COMPONENT(LevelMeter, Graphic);

void LevelMeter::OnBuildMesh(Mesh& mesh)
{
    if (!*_picture)
        return;
    const Picture& picture = **_picture;
    const Vector2 size = picture.Size() / Sprite::PicturePixelsPerUnit;
    mesh.Use(picture.GetTexture());
    for (int column = -_columns; column <= _columns; ++column) {
        const float level = std::clamp(std::round(LevelOf(column) * _cells), 1.0f, float(_cells)) / _cells;
        const Color color = GetColor() * _colors->At(0.5f + 0.5f * column / _columns);
        Box uv = picture.Uv();
        uv.height *= level;
        mesh.AddQuad({column * _spacing - size.x / 2, 0, size.x, size.y * level}, color, uv);
        // Makes the lower end of the column more transparent. The first and the last vertex of a quad are its lower
        // corners.
        for (const int back : {1, 4})
            mesh.vertices[mesh.vertices.size() - back].color.a *= 0.4f;
    }
}

// Returns the height of a column; 1 is a full column. The columns in the middle are higher, and those further out jump
// a little later. The pattern repeats after eight beats.
float LevelMeter::LevelOf(int column) const
{
    const float distance = float(std::abs(column)) / _columns;
    const float beat = _beat + 8 - 0.3f * distance;
    const float fall = 1 - (beat - std::floor(beat));
    const float outline = 0.4f + 0.6f * std::exp(-2 * distance * distance);
    const float own = 0.7f + 0.3f * std::sin(column * 2.3f + float(int(beat) % 8) * 1.3f) * std::sin(column * 0.7f + 1);
    return _energy * outline * own * (0.55f + 0.45f * fall * fall);
}
