#pragma once

#include <memory>

// What the town map keeps from one visit to the next.
class MapModel {
public:
    // Made at its first use.
    static std::shared_ptr<MapModel> Instance();
    static void DeleteInstance();
};
