#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/GraphicSettings.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"

namespace Engine {

// Shows any texture, or a part of it, in its rectangle: a download, a render target, a movie. Without a texture it
// shows nothing, unless it has a material.
class TextureImage : public Graphic {
public:
    const std::shared_ptr<Texture>& GetTexture() const { return _texture; }
    void SetTexture(std::shared_ptr<Texture> texture) { Change(_texture, std::move(texture)); }

    // The texture coordinates that are shown. A negative side mirrors; beyond 0 to 1 the texture's wrap decides.
    Box Uv() const { return _uv; }
    void SetUv(Box uv) { Change(_uv, uv); }

    void SetRadii(CornerRadii radii) { Change(_radii, radii); }

    // Gives the rectangle the size of the shown pixels.
    void NativeSize();

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    Vector2 ShownPixels() const;

    Setting<std::shared_ptr<Texture>> _texture{this, "texture"};
    Setting<Box> _uv{this, "uv", Box::Unit()};
    Setting<Aspect> _aspect{this, "aspect", Aspect::Stretch};
    Setting<CornerRadii> _radii{this, "radius"};
};

} // namespace Engine
