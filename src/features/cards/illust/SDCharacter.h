#pragma once

#include "engine/graphics/Image.h"
#include "engine/motion/ClipPlayer.h"
#include "shared/objects/Card.h"

// Shows a character as a small figure, which stands on the node's pivot.
class SDCharacter : public Component {
public:
    using SDPose = Shared::Objects::Card::SDPose;

    // `clothCardId` is the id of the card whose costume the character wears.
    Task<> LoadAsync(int clothCardId, SDPose pose);
    void ChangePose(SDPose pose);

    // Starts at a random point of the motion, so that several figures do not move in step.
    void PlayIdle();
    void PlaySpin();

    // Unused. ChangePose() neither reads nor changes it.
    SDPose CurrentPose = SDPose::Normal;

protected:
    void OnActive() override { PlayIdle(); }

private:
    Wired<Image> _mapCharacter{this, "_mapCharacter"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    std::vector<std::shared_ptr<Picture>> _sprites; // indexed by SDPose
};
