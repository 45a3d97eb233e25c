#pragma once

#include "engine/layout/DataAsset.h"
#include "engine/text/TextSettings.h"

namespace Orvel::ADV {

// How the comments of a live stream are written.
struct ADVLiveDanmakuFontSetting : DataAsset {
    Setting<const Font*> FontAsset{this, "FontAsset"};
    Setting<TextOutline> FontOutline{this, "FontOutline"};
    Setting<int> Size{this, "Size", 50};
    Setting<Color> TextColor{this, "TextColor", Color::Black};
};

} // namespace Orvel::ADV
