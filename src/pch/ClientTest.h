#pragma once

#include "pch/Client.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
