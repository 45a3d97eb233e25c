#pragma once

#include "engine/math/Vector2.h"

// The coordinates in which touches are judged. While Option::TapScale() is 1, x and y go from 0 to 1 in the largest
// 16:9 rectangle in the middle of the screen's safe area. When the player makes the lanes wider or narrower, x is
// scaled with them, so that each lane keeps its x.
namespace PlayArea {

// How many lanes fit into one unit of x.
constexpr float TouchToLane = 8.53242f;

Vector2 FromScreen(Vector2 pixel);
Vector2 ToScreen(Vector2 point);

// A lane position is a lane id with a fraction: 1.5 lies between the lanes 1 and 2.
float XOfLane(float lanePosition);
float LaneAt(float x);

} // namespace PlayArea
