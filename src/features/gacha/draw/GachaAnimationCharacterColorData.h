#pragma once

#include "core/Record.h"
#include "engine/math/Color.h"

// The colours in which the rarest cards of a character are announced. A code that is missing or unreadable counts as
// white.
struct GachaAnimationCharacterColorData {
    std::string mainColorCode;
    std::string charaColorCode;
    std::string charaBlackColorCode;
    std::string charaWhiteColorCode;
    std::string flareColorCode;
    std::string particleColorCode;

    Color MainColor() const { return Parse(mainColorCode); }
    Color CharaColor() const { return Parse(charaColorCode); }
    Color CharaBlackColor() const { return Parse(charaBlackColorCode); }
    Color CharaWhiteColor() const { return Parse(charaWhiteColorCode); }
    Color FlareColor() const { return Parse(flareColorCode); }
    Color ParticleColor() const { return Parse(particleColorCode); }

    static const RecordTable<GachaAnimationCharacterColorData>& Describe();

private:
    static Color Parse(const std::string& code) { return ParseColor(code).value_or(Color::White); }
};
