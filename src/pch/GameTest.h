#pragma once
// Precompiled for tests: Game.h and the test library.

#include "pch/Game.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
