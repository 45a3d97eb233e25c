#include "engine/graphics/render/Backdrop.h"

#include "engine/graphics/Material.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/gl/GpuTexture.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

// The standard deviations of the blur. BlurWidth is that of the whole blur, as a fraction of the target's shorter side.
// PassWidth is that of a single pass of the shader BlurPass, in multiples of `_Step`.
constexpr float BlurWidth = 0.012f;
constexpr float PassWidth = 1.7f;

// `shorterSide` is the greatest length that the shorter side of the blurred copy may have, in pixels. `rounds` is how
// many times the copy is blurred. With fewer rounds, each round has to mix pixels that lie farther apart, and a grid
// becomes visible.
struct Quality {
    int shorterSide;
    int rounds;
};

Quality QualityOf(const Material& material)
{
    if (material.HasKeyword("_QUALITY_HIGH"))
        return {280, 6};
    if (material.HasKeyword("_QUALITY_MID"))
        return {280, 3};
    return {140, 1};
}

std::shared_ptr<RenderTexture> Halved(RenderTexture& source)
{
    auto half = RenderTexture::Temporary(std::max(1, source.Width() / 2), std::max(1, source.Height() / 2));
    source.Upload().CopyTo(half->Upload());
    return half;
}

int ShorterSide(const Texture& texture)
{
    return std::min(texture.Width(), texture.Height());
}

} // namespace

std::shared_ptr<RenderTexture> BlurBackdrop(RenderTexture& target, const Material& material)
{
    const Quality quality = QualityOf(material);
    // Halves the picture several times, so that every pixel has an effect on the result. Shrinking the picture in one
    // step would leave out some pixels, and thin lines that move behind a popup would flicker.
    std::shared_ptr<RenderTexture> blurred = Halved(target);
    while (ShorterSide(*blurred) > quality.shorterSide)
        blurred = Halved(*blurred);

    const float stride = BlurWidth * float(ShorterSide(*blurred)) / (PassWidth * std::sqrt(float(quality.rounds)));
    const auto between = RenderTexture::Temporary(blurred->Width(), blurred->Height());
    const auto pass = std::make_shared<Material>("BlurPass");
    for (int round = 0; round < quality.rounds; ++round) {
        pass->SetVector("_Step", {stride / blurred->Size().x, 0});
        Blit(blurred, *between, pass);
        pass->SetVector("_Step", {0, stride / blurred->Size().y});
        Blit(between, *blurred, pass);
    }
    return blurred;
}

} // namespace Engine
