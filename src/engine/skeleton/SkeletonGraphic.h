#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/skeleton/SkeletonTracks.h"

namespace Engine {

// Draws and moves a figure, in a canvas or in the world. Its root stands on the node's pivot.
class SkeletonGraphic : public Graphic {
public:
    // Shows a new figure of that kind, standing still. An unknown skin throws; an empty name is none.
    void Initialize(std::shared_ptr<const SkeletonData> data, std::string_view skinName = {});

    // Null before Initialize.
    const std::shared_ptr<Skeleton>& GetSkeleton() const { return _skeleton; }
    // The motions go on, with this figure.
    void SetSkeleton(std::shared_ptr<Skeleton> skeleton);
    SkeletonTracks& Tracks() { return _tracks; }

    // Shows in this frame what was changed after its animation step.
    void UpdateNow();

protected:
    void OnWake() override;
    void OnBuildMesh(Mesh& mesh) override;

private:
    std::shared_ptr<Skeleton> _skeleton;
    SkeletonTracks _tracks;
};

} // namespace Engine
