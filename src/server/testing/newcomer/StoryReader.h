#pragma once

#include "server/testing/newcomer/NewcomersDay.h"

namespace Server {

// Reads a few stories each evening, those of the bands first, and talks to a few characters in the town.
class StoryReader {
public:
    explicit StoryReader(NewcomersDay& day) : _day(day) {}

    void Read();

private:
    NewcomersDay& _day;
};

} // namespace Server
