#pragma once

#include "engine/math/Color.h"

namespace MultiLiveConsts {

// The colours of a room's members, by their place in the room.
inline constexpr std::array<Color, 4> PlayerTextColor{{
    {240 / 255.f, 47 / 255.f, 47 / 255.f, 1},
    {49 / 255.f, 146 / 255.f, 255 / 255.f, 1},
    {237 / 255.f, 146 / 255.f, 48 / 255.f, 1},
    {107 / 255.f, 207 / 255.f, 87 / 255.f, 1},
}};

} // namespace MultiLiveConsts
