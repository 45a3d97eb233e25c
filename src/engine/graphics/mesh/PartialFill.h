#pragma once

#include "engine/math/Box.h"

namespace Engine {

struct Mesh;

// Where a partly filled image begins. Clock and CounterClock sweep round from twelve o'clock.
enum class FillOrigin { Left, Right, Bottom, Top, Clock, CounterClock };

// Cuts a mesh of one part down to `amount`, from 0 to 1, of `bounds`.
void KeepFilledPart(Mesh& mesh, Box bounds, FillOrigin origin, float amount);

} // namespace Engine
