#include "live/stage/FeverCells.h"

#include "live/rules/LiveConfig.h"
#include "live/scene/FeverManager.h"
#include "live/sound/SoundManager.h"

REGISTER_COMPONENT(FeverCells, Graphic);

void FeverCells::OnBuildMesh(Mesh& mesh)
{
    constexpr int Count = 24;
    constexpr int FirstLast = 18;
    constexpr float Width = 0.26f;
    constexpr float FilledShare = 0.62f;
    constexpr float BeatsPerBar = 4;
    if (!*_picture || !_feverManager)
        return;

    const Picture& picture = **_picture;
    mesh.Use(picture.GetTexture());
    // The cells are placed along the curve by which notes move on a lane, so a note passes each cell in the same time.
    const LerpVector3& way = *LiveConfig::Instance().Lanes().front()->Position;
    for (int cell = 0; cell < Count * _feverManager->TimeLeft(); ++cell) {
        const float near = way.LerpUnclamped(float(cell) / Count).y;
        const float far = way.LerpUnclamped((float(cell) + FilledShare) / Count).y;
        const float beat = BeatsPerBar * _soundManager->MeasurePosition() + 2 - 2 * float(cell) / Count;
        const float fall = 1 - (beat - std::floor(beat));
        Color color = cell < FirstLast ? GetColor() : *_lastColor;
        color.a *= 0.6f + 0.4f * fall * fall;
        for (const float side : {-1.0f, 1.0f})
            mesh.AddQuad({side * _distance - Width / 2, near, Width, far - near}, color, picture.Uv());
    }
}
