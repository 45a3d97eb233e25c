#pragma once
// The precompiled header of the client's tests: Client.h and the test library.

#include "pch/Client.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
