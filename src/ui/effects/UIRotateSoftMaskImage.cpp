#include "ui/effects/UIRotateSoftMaskImage.h"

#include "engine/app/Clock.h"
#include "engine/math/Angles.h"

REGISTER_COMPONENT(UIRotateSoftMaskImage, UISoftMaskImage);

void UIRotateSoftMaskImage::Update()
{
    UISoftMaskImage::Update();
    InvalidateMesh();
}

void UIRotateSoftMaskImage::OnBuildMesh(Mesh& mesh)
{
    UISoftMaskImage::OnBuildMesh(mesh);
    constexpr Vector2 Middle{0.5f, 0.5f};
    const float degrees = ToDegrees(float(std::fmod(Clock::Time() * _speed, 2 * std::numbers::pi)));
    for (Vertex& vertex : mesh.vertices)
        vertex.uv1 = Middle + (vertex.uv1 - Middle).Turned(degrees);
}
