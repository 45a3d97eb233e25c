#include "engine/skeleton/SkeletonGraphic.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"

namespace Engine {

REGISTER_COMPONENT(SkeletonGraphic, Graphic);

void SkeletonGraphic::Initialize(std::shared_ptr<const SkeletonData> data, std::string_view skinName)
{
    auto skeleton = std::make_shared<Skeleton>(data);
    if (!skinName.empty())
        skeleton->SetSkin(skinName);
    _tracks.Reset(std::move(data));
    SetSkeleton(std::move(skeleton));
}

void SkeletonGraphic::SetSkeleton(std::shared_ptr<Skeleton> skeleton)
{
    _skeleton = std::move(skeleton);
    UpdateNow();
}

void SkeletonGraphic::UpdateNow()
{
    if (_skeleton)
        _tracks.Pose(*_skeleton);
    InvalidateMesh();
}

void SkeletonGraphic::OnWake()
{
    Frame::Hook(FrameStep::Animation, this, [this] {
        if (!IsActiveAndEnabled())
            return;
        _tracks.Advance(Clock::Delta());
        UpdateNow();
    });
}

void SkeletonGraphic::OnBuildMesh(Mesh& mesh)
{
    if (_skeleton)
        _skeleton->AddTo(mesh, GetColor());
}

} // namespace Engine
