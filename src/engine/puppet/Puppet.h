#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/puppet/PuppetActor.h"

namespace Engine {

// Draws and moves a figure whose parts lie on meshes. Parts overlap, so to fade it as a whole, draw it into a texture.
class Puppet : public Graphic {
public:
    // Shows a new figure of that kind, at rest.
    void Initialize(std::shared_ptr<const PuppetData> data, std::shared_ptr<Texture> texture);

    // Throws before Initialize.
    PuppetActor& Actor() { return _actor.value(); }

protected:
    void OnWake() override;
    void OnBuildMesh(Mesh& mesh) override;

private:
    std::optional<PuppetActor> _actor;
    std::shared_ptr<Texture> _texture;
};

} // namespace Engine
