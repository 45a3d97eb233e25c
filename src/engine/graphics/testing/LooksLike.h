#pragma once

#include "engine/math/Color.h"

#include <gtest/gtest.h>

namespace Engine {

// Compares colours with a tolerance, because pixels are rounded when they are drawn:
// EXPECT_TRUE(LooksLike(picture.ColorAt({10, 10}), pink)). All fully transparent colours look alike.
testing::AssertionResult LooksLike(Color actual, Color expected, float tolerance = 0.02f);

} // namespace Engine
