#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/GraphicSettings.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"

namespace Engine {

// Shows a whole texture or a part of it. The texture may be a download, a render target or a movie, for example.
// Without a texture, nothing is shown unless the component has a material.
class TextureImage : public Graphic {
public:
    const std::shared_ptr<Texture>& GetTexture() const { return _texture; }
    void SetTexture(std::shared_ptr<Texture> texture) { Change(_texture, std::move(texture)); }

    // The part of the texture that is shown, in texture coordinates. A negative width or height mirrors the picture. If
    // the part reaches beyond the texture, TextureWrap decides what is shown there.
    Box Uv() const { return _uv; }
    void SetUv(Box uv) { Change(_uv, uv); }

    void SetRadii(CornerRadii radii) { Change(_radii, radii); }

    // Makes the rectangle as large as the part that is shown, with one unit per pixel.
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
