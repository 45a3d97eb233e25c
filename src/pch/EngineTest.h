#pragma once
// The precompiled header of the engine's tests: Engine.h and the test library.

#include "pch/Engine.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
