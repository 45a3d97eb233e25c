#include "engine/puppet/Puppet.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/puppet/PuppetMesh.h"

namespace Engine {

REGISTER_COMPONENT(Puppet, Graphic);

void Puppet::Initialize(std::shared_ptr<const PuppetData> data, std::shared_ptr<Texture> texture)
{
    _actor.emplace(std::move(data));
    _texture = std::move(texture);
    InvalidateMesh();
}

void Puppet::OnWake()
{
    Frame::Hook(FrameStep::Animation, this, [this] {
        if (!_actor || !IsActiveAndEnabled())
            return;
        InvalidateMesh();
        _actor->Advance(Clock::Delta());
    });
}

void Puppet::OnBuildMesh(Mesh& mesh)
{
    if (_actor)
        AddPuppet(mesh, _actor->Data(), _actor->Values(), _texture, GetColor());
}

} // namespace Engine
