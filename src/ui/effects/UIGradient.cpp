#include "ui/effects/UIGradient.h"

#include "core/Numbers.h"
#include "engine/graphics/Mesh.h"

REGISTER_COMPONENT(UIGradient, MeshModifier);

void UIGradient::SetColor(Color leftColor, Color rightColor)
{
    _leftColor = leftColor;
    _rightColor = rightColor;
    InvalidateMesh();
}

void UIGradient::OnBuildMesh(Mesh& mesh)
{
    if (mesh.IsEmpty())
        return;
    const float left = mesh.vertices.front().position.x;
    const float right = mesh.vertices.back().position.x;
    for (Vertex& vertex : mesh.vertices)
        vertex.color *= Lerp(*_leftColor, *_rightColor, InverseLerp(left, right, vertex.position.x));
}
