#pragma once

#include "engine/graphics/Image.h"
#include "engine/motion/ClipPlayer.h"
#include "shared/objects/Card.h"

// A character as a small figure, standing on its node's pivot.
class SDCharacter : public Component {
public:
    using SDPose = Shared::Objects::Card::SDPose;

    // `clothCardId` is the card whose costume it wears.
    Task<> LoadAsync(int clothCardId, SDPose pose);
    void ChangePose(SDPose pose);

    // From any point of the motion, so that several figures do not keep step.
    void PlayIdle();
    void PlaySpin();

    // For whoever uses the figure; it does not go by this itself.
    SDPose CurrentPose = SDPose::Normal;

protected:
    void OnActive() override { PlayIdle(); }

private:
    Wired<Image> _mapCharacter{this, "_mapCharacter"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    std::vector<std::shared_ptr<Picture>> _sprites; // by pose
};
