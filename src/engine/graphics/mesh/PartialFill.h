#pragma once

#include "engine/math/Box.h"

namespace Engine {

struct Mesh;

// The side at which the filled part of an image begins. With Clock and CounterClock, the filled part begins at the top
// and grows round the centre, in the direction of a clock's hand or against it.
enum class FillOrigin { Left, Right, Bottom, Top, Clock, CounterClock };

// Cuts the mesh to the filled part of `bounds`. `amount` is the size of that part, from 0 to 1. The mesh may have only
// one Part.
void KeepFilledPart(Mesh& mesh, Box bounds, FillOrigin origin, float amount);

} // namespace Engine
