#pragma once

#include "engine/math/Color.h"
#include "engine/skeleton/SkeletonData.h"

namespace Engine {

struct Mesh;

// One skeletal figure: its current pose and its skin. Attachments that the skin lacks come from the skin named
// "default".
class Skeleton {
public:
    explicit Skeleton(std::shared_ptr<const SkeletonData> data);

    const SkeletonData& Data() const { return *_data; }

    void SetSkin(std::shared_ptr<const Skin> skin) { _skin = std::move(skin); }
    // Throws std::invalid_argument for an unknown name, and then keeps the skin that it has.
    void SetSkin(std::string_view name) { _skin = _data->SkinNamed(name); }

    void SetToSetupPose();
    void SetSlotsToSetupPose();
    // Overwrites the pose of the bones and slots that the motion moves, with their state `seconds` after its start.
    // Bones and slots that this figure does not have are skipped.
    void Apply(const SkeletonMotion& motion, float seconds);

    const BonePose& PoseOf(std::string_view bone) const { return _poses[_data->BoneIndex(bone)]; }
    // Null when the slot shows nothing.
    const SlotAttachment* AttachmentIn(int slot) const;

    void AddTo(Mesh& mesh, Color color) const;

private:
    std::shared_ptr<const SkeletonData> _data;
    std::shared_ptr<const Skin> _skin;
    std::shared_ptr<const Skin> _defaultSkin;
    std::vector<BonePose> _poses;
    std::vector<std::string> _attachmentNames;
};

} // namespace Engine
