#include "ui/effects/RadarChart.h"

#include "core/Numbers.h"
#include "engine/motion/Tween.h"

REGISTER_COMPONENT(RadarChart, Image);

Task<> RadarChart::AnimateAsync(std::vector<float> newValues, float time)
{
    const std::vector<float> oldValues = _values;
    if (newValues.size() < oldValues.size())
        throw std::invalid_argument("A radar chart needs a value for each of its axes");

    const auto show = [this, oldValues, newValues](float progress) {
        std::vector<float> values;
        for (std::size_t axis = 0; axis < oldValues.size(); ++axis)
            values.push_back(Lerp(oldValues[axis], newValues[axis], progress));
        Change(_values, std::move(values));
    };
    co_await Animate(this, Animated::From(0.0f, show), 1, time, {.ease = Ease::Linear});
}

void RadarChart::OnBuildMesh(Mesh& mesh)
{
    const Box uv = GetPicture() ? GetPicture()->Uv() : Box::Unit();
    mesh.Use(GetPicture() ? GetPicture()->GetTexture() : nullptr);
    const std::uint32_t center = mesh.AddVertex({{}, GetColor(), uv.PointAt({0.5f, 0})});

    const auto count = std::uint32_t(Values().size());
    for (std::uint32_t axis = 0; axis < count; ++axis) {
        const Vector2 direction = Vector2{0, 1}.Turned(-360 * float(axis) / float(count));
        const Vector2 corner = direction * Bounds().Size() / 2 * Values()[axis];
        mesh.AddVertex({corner, GetColor(), uv.PointAt({float(axis % 2), 1})});
        mesh.AddTriangle(center, axis + 1, (axis + 1) % count + 1);
    }
}
