#pragma once

#include "engine/math/Color.h"
#include "engine/skeleton/SkeletonData.h"

namespace Engine {

struct Mesh;

// One figure: its pose and the skin that it wears. What that skin lacks comes from the one named "default".
class Skeleton {
public:
    explicit Skeleton(std::shared_ptr<const SkeletonData> data);

    const SkeletonData& Data() const { return *_data; }

    void SetSkin(std::shared_ptr<const Skin> skin) { _skin = std::move(skin); }
    // An unknown name throws std::invalid_argument and changes nothing.
    void SetSkin(std::string_view name) { _skin = _data->SkinNamed(name); }

    void SetToSetupPose();
    void SetSlotsToSetupPose();
    // Overwrites what the motion moves. Bones and slots that this figure has not are passed over.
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
