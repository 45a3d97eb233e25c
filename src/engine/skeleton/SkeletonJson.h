#pragma once

#include "engine/skeleton/SkeletonData.h"

// Reads the files of a figure; content/figures/README.md tells their format. What is broken throws.
namespace Engine {

class JsonValue;
struct Atlas;

SkeletonData ReadSkeleton(std::string_view json, const Atlas& atlas, float scale);

// For the bones, slots and scale of that figure.
std::shared_ptr<const SkeletonMotion> ReadSkeletonMotion(std::string name, const JsonValue& body,
                                                         const SkeletonData& figure);

} // namespace Engine
