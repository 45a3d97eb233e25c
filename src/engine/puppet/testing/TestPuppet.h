#pragma once

#include <string_view>

namespace Engine {

// A puppet for tests: a square of one world unit. It has just enough values to show the effect of motions, expressions,
// gaze, blinking, speech and followers.
constexpr std::string_view TestPuppetText = R"(
origin 0 0 100
value nod -10 10 0
value eyeOpen 0 1 1
value mouthOpen 0 1 0
value hair -5 5 0
part body 1 1 -50 -50 100 100 0 0 1 1
 move nod 2 0 10
  shape
  shape 0 100 0 100 0 0 0 0
blink eyeOpen
speech mouthOpen
gaze nod 0 -8 10
follow hair nod 1 2 0.5
motion idle_01 2 loop
 curve nod 0 0 1 1 2 0
motion nod_01 1 once
 curve nod 0 0 0.5 6 1 0
motion nod_01_E 1 once
 curve nod 0 0 0.5 6 1 0
motion shake_01 0.5 once
expression E_normal
expression E_joy mouthOpen 0.8 eyeOpen 0.5
end
)";

} // namespace Engine
