#pragma once

#include "engine/skeleton/SkeletonData.h"

// Reads the files of a skeletal figure. content/figures/README.md describes their format. A broken file throws.
namespace Engine {

class JsonValue;
struct Atlas;

SkeletonData ReadSkeleton(std::string_view json, const Atlas& atlas, float scale);

// Reads a motion for all figures that have the same bones, slots and scale as this one.
std::shared_ptr<const SkeletonMotion> ReadSkeletonMotion(std::string name, const JsonValue& body,
                                                         const SkeletonData& figure);

} // namespace Engine
