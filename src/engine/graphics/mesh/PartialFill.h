#pragma once

#include "engine/math/Box.h"

namespace Engine {

struct Mesh;

// At which side a partly filled image begins. Clock and CounterClock fill it like the hand of a clock, beginning at the
// top.
enum class FillOrigin { Left, Right, Bottom, Top, Clock, CounterClock };

// Removes everything from the mesh but the filled part of `bounds`. `amount` is the size of that part, from 0 to 1. The
// mesh may have only one Part.
void KeepFilledPart(Mesh& mesh, Box bounds, FillOrigin origin, float amount);

} // namespace Engine
