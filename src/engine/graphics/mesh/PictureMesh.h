#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/math/RoundedBox.h"

namespace Engine {

class Picture;

// How a picture is fitted into a rectangle that has other proportions.
enum class Aspect {
    Stretch,
    Contain, // shows the whole picture, centred
    Cover,   // fills the whole rectangle, with the middle of the picture
};

// `area` is where a picture is shown, and `uv` is the part of the texture that is shown there. Unless the aspect is
// Stretch, Fitted() returns a smaller `area` or a smaller `uv`, so that the picture keeps the proportions of
// `naturalSize`.
struct PicturePlacement {
    Box area;
    Box uv = Box::Unit();

    PicturePlacement Fitted(Vector2 naturalSize, Aspect aspect) const;
};

void AddPicture(Mesh& mesh, PicturePlacement placement, Color color, CornerRadii radii, float pixelsPerUnit);
// Stretches the picture to the area. The border keeps its width, unless it does not fit into the area.
void AddSlicedPicture(Mesh& mesh, const Picture& picture, Box area, Color color);

// Sets uv1 of every vertex to the vertex's position within `bounds`, from (0, 0) at the bottom left to (1, 1) at the
// top right.
void MapUv1To(Mesh& mesh, Box bounds);

} // namespace Engine
