#pragma once

#include "engine/math/Vector2.h"

// The space in which touches are judged: the largest 16:9 rectangle in the middle of the screen's safe area runs from 0
// to 1 both ways, and x is then narrowed or widened so that each lane lies at the same x whatever the settings are.
namespace PlayArea {

// Lanes for one unit of x.
constexpr float TouchToLane = 8.53242f;

Vector2 FromScreen(Vector2 pixel);
Vector2 ToScreen(Vector2 point);

// Lane positions count like lane ids, and may lie between two.
float XOfLane(float lanePosition);
float LaneAt(float x);

} // namespace PlayArea
