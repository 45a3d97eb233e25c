#pragma once

namespace Engine {

// Game time follows the time scale; real time also moves while the game is paused.
enum class TimeBase { Game, Real };

} // namespace Engine
