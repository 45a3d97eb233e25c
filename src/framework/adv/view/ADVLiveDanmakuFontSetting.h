#pragma once

#include "engine/layout/DataAsset.h"
#include "engine/text/TextSettings.h"

namespace Orvel::ADV {

// The font, size and colours for the comments of a live stream.
struct ADVLiveDanmakuFontSetting : DataAsset {
    Setting<const Font*> FontAsset{this, "FontAsset"};
    Setting<TextOutline> FontOutline{this, "FontOutline"};
    Setting<int> Size{this, "Size", 50};
    Setting<Color> TextColor{this, "TextColor", Color::Black};
};

} // namespace Orvel::ADV
