#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/math/RoundedBox.h"

// The meshes that show a picture in a rectangle.
namespace Engine {

class Picture;

// What happens when picture and rectangle have different proportions.
enum class Aspect {
    Stretch,
    Contain, // the whole picture, centred
    Cover,   // the whole rectangle, with the middle of the picture
};

// `uv` is the part of the texture that is shown, `naturalSize` gives its proportions.
struct PicturePlacement {
    Box area;
    Box uv = Box::Unit();

    PicturePlacement Fitted(Vector2 naturalSize, Aspect aspect) const;
};

void AddPicture(Mesh& mesh, PicturePlacement placement, Color color, CornerRadii radii, float pixelsPerUnit);
// The border keeps its size, and shrinks only where the area has no room for it.
void AddSlicedPicture(Mesh& mesh, const Picture& picture, Box area, Color color);

// Gives every vertex its place in `bounds`, from 0 to 1, as second texture coordinate.
void MapUv1To(Mesh& mesh, Box bounds);

} // namespace Engine
