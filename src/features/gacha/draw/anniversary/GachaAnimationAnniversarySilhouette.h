#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/gacha/draw/reveal/GachaAnnouncementBase.h"

namespace Engine {
class LensFlare;
class Particles;
} // namespace Engine
class GachaAnimationAnniversaryFlavorText;
struct GachaAnimationCharacterColorData;

// Announces one of the rarest cards: shows its character as a coloured silhouette, together with the card's message.
class GachaAnimationAnniversarySilhouette : public GachaAnnouncementBase,
                                            public IGachaCommonAnimation,
                                            public IHasPlayableDirector {
public:
    void SetData(const GachaAnimationModel& model);
    void SetFlavorText(std::string text) override;
    Task<> PlayAsync(CancelToken token) override;
    void PreparePlayable() override;

protected:
    Task<> PlayTextAsync() override;

private:
    void SetColor(const GachaAnimationCharacterColorData& colors);

    Wired<Node> _root{this, "_root"};
    Wired<GachaAnimationAnniversaryFlavorText> _flavor{this, "_flavor"};
    Wired<TextureImage> _slideInCharaImage0{this, "_slideInCharaImage0"};
    Wired<TextureImage> _slideInCharaImage1{this, "_slideInCharaImage1"};
    Wired<TextureImage[]> _charaImages{this, "_charaImages"};
    // Everything from here on is tinted in the character's colours.
    WiredList<Graphic> _coloredImages{this, "_coloredImages"};
    Wired<Label[]> _coloredTexts{this, "_coloredTexts"};
    Wired<Particles[]> _coloredParticle{this, "_coloredParticle"};
    Wired<LensFlare[]> _coloredFlares{this, "_coloredFlares"};
    Wired<Graphic> _djSymbol{this, "_djSymbol"};
    WiredList<Graphic> _djSymbolCircles{this, "_djSymbolCircles"};
};
