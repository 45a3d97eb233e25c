#include "live/notes/NoteLine.h"

#include "core/Random.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Transform.h"
#include "engine/graphics/Texture.h"
#include "framework/appbase/Option.h"
#include "live/notes/Note.h"

REGISTER_COMPONENT(NoteLine, Graphic);

void NoteLine::Prepare(Ref<Note> head, Ref<Transform> tail)
{
    _head = head;
    _tail = tail;
    GetTransform()->SetLocalPosition({});
    GetPicture()->GetTexture()->SetWrap(TextureWrap::Repeat);
}

void NoteLine::UpdateLate()
{
    if (!_head || !_tail)
        return Destroy(GetNode());

    InvalidateMesh();
    _secondsShown += Clock::Delta();
    if (_secondsShown > _animationTime) {
        _secondsShown -= _animationTime;
        _offset = Random::Shared().Float();
        _row = Random::Shared().Int(0, _animationNum);
    }
}

void NoteLine::OnBuildMesh(Mesh& mesh)
{
    if (!_head || !_tail)
        return;

    constexpr float AlphaUntilHeld = 0.8f;
    const Option& option = Option::Current();
    const Color color = _head->GetColor().WithAlpha(option.LongLineAlpha * (_head->IsHeld() ? 1 : AlphaUntilHeld));
    const Vector2 side{option.NoteSize * 0.8f, 0};
    const Vector2 head = _head->GetTransform()->LocalPosition().XY();
    const Vector2 tail = _tail->LocalPosition().XY();
    const float end = _offset + (tail.y - head.y) / _repeatLength;
    const float bottom = static_cast<float>(_row) / static_cast<float>(_animationNum);
    const float top = static_cast<float>(_row + 1) / static_cast<float>(_animationNum);

    mesh.Use(GetPicture()->GetTexture());
    mesh.AddQuad({head + side, color, {_offset, top}}, {head - side, color, {_offset, bottom}},
                 {tail - side, color, {end, bottom}}, {tail + side, color, {end, top}});
}
