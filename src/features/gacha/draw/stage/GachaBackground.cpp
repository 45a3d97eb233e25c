#include "features/gacha/draw/stage/GachaBackground.h"

#include "core/Numbers.h"
#include "core/Random.h"

REGISTER_COMPONENT(GachaBackgroundUnit);
REGISTER_COMPONENT(GachaBackgroundPlacement);
REGISTER_COMPONENT(GachaBackground);

namespace {

// Returns how far the value is above the next lower whole number: 1.25 becomes 0.25, and -0.25 becomes 0.75.
float Wrapped(float value)
{
    return value - std::floor(value);
}

bool IsNearlyWhole(float value)
{
    return std::abs(value - std::round(value)) < 1e-5f;
}

struct Placed {
    Vector3 position;
    Vector3 angles;
    Vector3 scale;
};

Placed Between(const Placed& from, const Placed& to, float t)
{
    return {Lerp(from.position, to.position, t), Lerp(from.angles, to.angles, t), Lerp(from.scale, to.scale, t)};
}

Placed PlaceOn(const GachaBackgroundPlacement& line, float along)
{
    const auto end = [](const Ref<Rect>& rect) { return Placed{rect->WorldPosition(), rect->Angles(), rect->Scale()}; };
    return Between(end(line.FirstTrans()), end(line.LastTrans()), along);
}

} // namespace

void GachaBackgroundUnit::Render(Vector3 position, Vector3 angles, Vector3 scale)
{
    const Ref<Rect> rect = GetRect();
    rect->SetWorldPosition(position);
    rect->SetAngles(angles);
    rect->SetScale(scale * *_originalScale);
}

void GachaBackgroundUnit::SetColor(Color color)
{
    if (!_renderer)
        _renderer = GetNode()->Get<Graphic>();
    // This unit is a light with a colour of its own. The tint is multiplied by this colour, and does not replace it.
    _renderer->SetTint(color);
}

void GachaBackground::ResetList()
{
    _units = _unitBase->GetNode()->Parent()->FindAll<GachaBackgroundUnit>(WithInactive);
    std::erase(_units, Ref<GachaBackgroundUnit>(_unitBase));
}

void GachaBackground::Place()
{
    if (_units.size() < 2 || _morphPlacements.size() < 2)
        return;

    // The seed is the same in every frame, so each light gets the same random number every time.
    Random random{std::uint64_t(*_morphRandomSeed)};
    const int lastPair = _morphPlacements.Count() - 2;
    for (int index = 0; index < std::ssize(_units); ++index) {
        const Ref<GachaBackgroundUnit>& unit = _units[index];
        if (!unit)
            continue;
        const float morph = Wrapped((_morphOffset + random.Float() * _morphOffsetSpread) / OffsetUnit);
        const float line = morph * float(lastPair + 1);
        const int pair = std::min(FloorToInt(line), lastPair);
        const float along = AlongLine(index);
        const Placed placed = Between(PlaceOn(*_morphPlacements[pair], along),
                                      PlaceOn(*_morphPlacements[pair + 1], along), line - float(pair));
        unit->Render(placed.position, placed.angles, placed.scale * (*_masterScale / OffsetUnit));
        unit->SetColor(_masterColor);
    }
}

// Returns the place of a light on its line, from 0 to 1. The lights are spread evenly, and `_indexOffset` moves all of
// them on. A light that leaves the end of the line comes in again at the start. When the offset is a whole number of
// lines, every light is at its original place. Wrapped() is not used then, because it would put the last light at 0
// instead of 1.
float GachaBackground::AlongLine(int index) const
{
    const float along = float(index) / float(_units.size() - 1);
    const float offset = _indexOffset / OffsetUnit;
    return IsNearlyWhole(offset) ? along : Wrapped(along + offset);
}
