#pragma once
// The precompiled header of the tests for core/, shared/, master/, server/ and tools/: Rules.h and the test library.

#include "pch/Rules.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
