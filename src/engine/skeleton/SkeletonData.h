#pragma once

#include "engine/math/Matrix.h"
#include "engine/motion/Ease.h"
#include "engine/skeleton/Skin.h"

namespace Engine {

// The place of a bone relative to its parent. `turn` is in degrees, counter-clockwise.
struct BonePose {
    float x = 0;
    float y = 0;
    float turn = 0;
    float scaleX = 1;
    float scaleY = 1;

    Matrix ToMatrix() const;
};

// An animation, which moves bones and changes the attachments that slots show. Bones and slots are stored by their
// index. So every figure that has the same bones and slots in the same order can play the motion.
struct SkeletonMotion {
    struct Key {
        float time = 0;
        float value = 0;
        Ease ease = Ease::Linear; // for the way from the previous key to this one
    };

    // The keys of a position or turn are added to the setup pose. The keys of a scale multiply it.
    struct BoneTrack {
        int bone = 0;
        float BonePose::* property = nullptr;
        std::vector<Key> keys;
    };

    struct SlotTrack {
        int slot = 0;
        std::vector<std::pair<float, std::string>> attachmentsFrom;
    };

    std::string name;
    float seconds = 0;
    std::vector<BoneTrack> boneTracks;
    std::vector<SlotTrack> slotTracks;
};

// The bones, slots, skins and motions that all figures of one kind share.
struct SkeletonData {
    struct Bone {
        std::string name;
        int parent = -1; // an index into `bones`, always lower than the bone's own; -1 for none
        BonePose setup;
    };

    struct Slot {
        std::string name;
        int bone = 0;
        std::string attachment;
    };

    // These four functions throw std::invalid_argument for an unknown name.
    int BoneIndex(std::string_view name) const;
    int SlotIndex(std::string_view name) const;
    const std::shared_ptr<const Skin>& SkinNamed(std::string_view name) const;
    const std::shared_ptr<const SkeletonMotion>& MotionNamed(std::string_view name) const;

    float scale = 1; // every length in the figure's files was multiplied by this
    std::vector<Bone> bones;
    std::vector<Slot> slots; // in drawing order
    std::vector<std::shared_ptr<const Skin>> skins;
    std::vector<std::shared_ptr<const SkeletonMotion>> motions;
    std::vector<std::string> eventNames;
};

} // namespace Engine
