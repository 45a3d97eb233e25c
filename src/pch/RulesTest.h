#pragma once
// Precompiled for tests: Rules.h and the test library.

#include "pch/Rules.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
