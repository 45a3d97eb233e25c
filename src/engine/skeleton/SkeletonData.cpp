#include "engine/skeleton/SkeletonData.h"

namespace Engine {
namespace {

template <class List, class NameOf>
int IndexIn(const List& list, std::string_view name, const char* kind, NameOf nameOf)
{
    const auto found = std::ranges::find(list, name, nameOf);
    if (found == list.end())
        throw std::invalid_argument(fmt::format("The figure has no {} '{}'", kind, name));
    return static_cast<int>(found - list.begin());
}

} // namespace

Matrix BonePose::ToMatrix() const
{
    const Vector2 right = Vector2{1, 0}.Turned(turn);
    return {{{right.x * scaleX, right.y * scaleX, 0, 0},
             {-right.y * scaleY, right.x * scaleY, 0, 0},
             {0, 0, 1, 0},
             {x, y, 0, 1}}};
}

int SkeletonData::BoneIndex(std::string_view name) const
{
    return IndexIn(bones, name, "bone", &Bone::name);
}

int SkeletonData::SlotIndex(std::string_view name) const
{
    return IndexIn(slots, name, "slot", &Slot::name);
}

const std::shared_ptr<const Skin>& SkeletonData::SkinNamed(std::string_view name) const
{
    return skins[IndexIn(skins, name, "skin", &Skin::name)];
}

const std::shared_ptr<const SkeletonMotion>& SkeletonData::MotionNamed(std::string_view name) const
{
    return motions[IndexIn(motions, name, "motion", &SkeletonMotion::name)];
}

} // namespace Engine
