#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/skeleton/SkeletonTracks.h"

namespace Engine {

// Draws a skeletal figure and plays its motions, in a canvas or in the world. The figure's origin lies on the node's
// pivot.
class SkeletonGraphic : public Graphic {
public:
    // Replaces the figure by a new one in its setup pose, and stops all motions. An unknown skin name throws
    // std::invalid_argument. When the name is empty, the figure wears only the skin named "default".
    void Initialize(std::shared_ptr<const SkeletonData> data, std::string_view skinName = {});

    // Null until Initialize() or SetSkeleton() has been called.
    const std::shared_ptr<Skeleton>& GetSkeleton() const { return _skeleton; }
    // Replaces the figure. The motions that are playing go on with the new one.
    void SetSkeleton(std::shared_ptr<Skeleton> skeleton);
    SkeletonTracks& Tracks() { return _tracks; }

    // Brings the picture up to date with the figure and its motions. Usually this happens in FrameStep::Animation. Call
    // this when you change something later in the frame. Otherwise the change only becomes visible in the next frame.
    void UpdateNow();

protected:
    void OnWake() override;
    void OnBuildMesh(Mesh& mesh) override;

private:
    std::shared_ptr<Skeleton> _skeleton;
    SkeletonTracks _tracks;
};

} // namespace Engine
