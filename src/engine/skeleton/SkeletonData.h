#pragma once

#include "engine/math/Matrix.h"
#include "engine/motion/Ease.h"
#include "engine/skeleton/Skin.h"

namespace Engine {

// Where a bone stands in its parent.
struct BonePose {
    float x = 0;
    float y = 0;
    float turn = 0;
    float scaleX = 1;
    float scaleY = 1;

    Matrix ToMatrix() const;
};

// Moves bones and changes what slots show. It knows both by their index, so one motion serves every figure that has
// the same bones and slots in the same order.
struct SkeletonMotion {
    struct Key {
        float time = 0;
        float value = 0;
        Ease ease = Ease::Linear; // of the way from the key before
    };

    // Places and turns add to the setup pose, scales multiply it.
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

// All that figures of one kind have in common.
struct SkeletonData {
    struct Bone {
        std::string name;
        int parent = -1; // stands earlier in the list
        BonePose setup;
    };

    struct Slot {
        std::string name;
        int bone = 0;
        std::string attachment;
    };

    // All four throw std::invalid_argument for a name that there is not.
    int BoneIndex(std::string_view name) const;
    int SlotIndex(std::string_view name) const;
    const std::shared_ptr<const Skin>& SkinNamed(std::string_view name) const;
    const std::shared_ptr<const SkeletonMotion>& MotionNamed(std::string_view name) const;

    float scale = 1; // by which every length of the files was multiplied
    std::vector<Bone> bones;
    std::vector<Slot> slots; // in drawing order
    std::vector<std::shared_ptr<const Skin>> skins;
    std::vector<std::shared_ptr<const SkeletonMotion>> motions;
    std::vector<std::string> eventNames;
};

} // namespace Engine
