#include "engine/skeleton/Skeleton.h"

#include "core/Numbers.h"
#include "engine/graphics/Mesh.h"

namespace Engine {
namespace {

// `keys` are sorted by time, and not empty. Before the first key and after the last one, the value stays the same.
float ValueAt(const std::vector<SkeletonMotion::Key>& keys, float seconds)
{
    const auto next = std::ranges::upper_bound(keys, seconds, {}, &SkeletonMotion::Key::time);
    if (next == keys.begin())
        return next->value;
    const SkeletonMotion::Key& last = *std::prev(next);
    if (next == keys.end())
        return last.value;
    return LerpUnclamped(last.value, next->value, Eased(next->ease, InverseLerp(last.time, next->time, seconds)));
}

} // namespace

Skeleton::Skeleton(std::shared_ptr<const SkeletonData> data)
    : _data(std::move(data)), _poses(_data->bones.size()), _attachmentNames(_data->slots.size())
{
    if (const auto found = std::ranges::find(_data->skins, "default", &Skin::name); found != _data->skins.end())
        _defaultSkin = *found;
    SetToSetupPose();
}

void Skeleton::SetToSetupPose()
{
    std::ranges::transform(_data->bones, _poses.begin(), &SkeletonData::Bone::setup);
    SetSlotsToSetupPose();
}

void Skeleton::SetSlotsToSetupPose()
{
    std::ranges::transform(_data->slots, _attachmentNames.begin(), &SkeletonData::Slot::attachment);
}

void Skeleton::Apply(const SkeletonMotion& motion, float seconds)
{
    for (const auto& [bone, property, keys] : motion.boneTracks) {
        if (bone >= std::ssize(_poses))
            continue;
        const float setup = _data->bones[bone].setup.*property;
        const bool isScale = property == &BonePose::scaleX || property == &BonePose::scaleY;
        _poses[bone].*property = isScale ? setup * ValueAt(keys, seconds) : setup + ValueAt(keys, seconds);
    }
    for (const auto& [slot, attachmentsFrom] : motion.slotTracks) {
        if (slot >= std::ssize(_attachmentNames))
            continue;
        for (const auto& [from, name] : attachmentsFrom)
            if (from <= seconds)
                _attachmentNames[slot] = name;
    }
}

const SlotAttachment* Skeleton::AttachmentIn(int slot) const
{
    for (const Skin* skin : {_skin.get(), _defaultSkin.get()})
        if (const SlotAttachment* attachment = skin ? skin->Find(slot, _attachmentNames.at(slot)) : nullptr)
            return attachment;
    return nullptr;
}

void Skeleton::AddTo(Mesh& mesh, Color color) const
{
    std::vector<Matrix> boneToFigure; // every bone comes after its parent
    for (std::size_t bone = 0; bone < _poses.size(); ++bone) {
        const int parent = _data->bones[bone].parent;
        boneToFigure.push_back((parent < 0 ? Matrix() : boneToFigure[parent]) * _poses[bone].ToMatrix());
    }

    for (int slot = 0; slot < std::ssize(_data->slots); ++slot) {
        const SlotAttachment* attachment = AttachmentIn(slot);
        if (!attachment)
            continue;
        mesh.Use(attachment->texture);
        const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
        for (const auto& [position, uv] : attachment->points)
            mesh.AddVertex({boneToFigure[_data->slots[slot].bone].TransformPoint(position), color, uv});
        const auto& corners = attachment->triangles;
        for (std::size_t i = 0; i < corners.size(); i += 3)
            mesh.AddTriangle(first + corners[i], first + corners[i + 1], first + corners[i + 2]);
    }
}

} // namespace Engine
