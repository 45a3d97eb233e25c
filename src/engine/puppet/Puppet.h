#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/puppet/PuppetActor.h"

namespace Engine {

// Draws and animates a figure whose parts lie on meshes. The parts overlap, so with an alpha below 1 they would show
// through each other. To fade the figure as a whole, draw it into a texture first.
class Puppet : public Graphic {
public:
    // Shows the figure that `data` describes, in its resting pose. `texture` contains the pictures of all its parts.
    void Initialize(std::shared_ptr<const PuppetData> data, std::shared_ptr<Texture> texture);

    // Throws when Initialize() has not been called yet.
    PuppetActor& Actor() { return _actor.value(); }

protected:
    void OnWake() override;
    void OnBuildMesh(Mesh& mesh) override;

private:
    std::optional<PuppetActor> _actor;
    std::shared_ptr<Texture> _texture;
};

} // namespace Engine
