#pragma once

#include "engine/math/Color.h"

#include <gtest/gtest.h>

namespace Engine {

// For pixels, which went through bytes and a blend: EXPECT_TRUE(LooksLike(picture.ColorAt({10, 10}), pink)).
// What is fully transparent has no colour to compare.
testing::AssertionResult LooksLike(Color actual, Color expected, float tolerance = 0.02f);

} // namespace Engine
