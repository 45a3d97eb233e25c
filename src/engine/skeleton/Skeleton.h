#pragma once

#include "engine/math/Color.h"
#include "engine/skeleton/SkeletonData.h"

namespace Engine {

struct Mesh;

// One skeletal figure, with its current pose and its skin. If the skin lacks an attachment, the one from the skin named
// "default" is shown.
class Skeleton {
public:
    explicit Skeleton(std::shared_ptr<const SkeletonData> data);

    const SkeletonData& Data() const { return *_data; }

    void SetSkin(std::shared_ptr<const Skin> skin) { _skin = std::move(skin); }
    // Throws std::invalid_argument for an unknown name. The figure then keeps its skin.
    void SetSkin(std::string_view name) { _skin = _data->SkinNamed(name); }

    void SetToSetupPose();
    void SetSlotsToSetupPose();
    // Gives the bones and slots the state that they have `seconds` after the start of the motion. Skips bones and slots
    // that the motion does not change, or that this figure does not have.
    void Apply(const SkeletonMotion& motion, float seconds);

    const BonePose& PoseOf(std::string_view bone) const { return _poses[_data->BoneIndex(bone)]; }
    // Null when the slot shows nothing.
    const SlotAttachment* AttachmentIn(int slot) const;

    void AddTo(Mesh& mesh, Color color) const;

private:
    std::shared_ptr<const SkeletonData> _data;
    std::shared_ptr<const Skin> _skin;
    std::shared_ptr<const Skin> _defaultSkin;
    std::vector<BonePose> _poses;              // one for each bone
    std::vector<std::string> _attachmentNames; // one for each slot
};

} // namespace Engine
