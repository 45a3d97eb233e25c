#include "master/characters/CharacterMaster.h"

#include "assets/caches/TextureCache.h"
#include "engine/math/Color.h"

Color UnitMaster::GetUnitColor() const
{
    constexpr int UnitKnownBySubColor = 2;
    return ParseColor(Id == UnitKnownBySubColor ? SubColorCode : MainColorCode).value_or(Color());
}

TextureTask CharacterMaster::LoadCharacterIconImageAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(CharacterFaceIconPath());
}

TextureTask CharacterMaster::LoadCharacterRankHeaderAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(CharacterRankHeaderPath());
}
