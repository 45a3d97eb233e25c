#pragma once

#include "pch/Engine.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
