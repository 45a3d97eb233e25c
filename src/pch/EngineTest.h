#pragma once
// Precompiled for the tests of the engine.

#include "pch/Engine.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
