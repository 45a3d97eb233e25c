#include "shared/objects/IParameterCalculable.h"

namespace Shared::Objects::IParameterCalculableExtensions {

std::vector<Level>& GetParameterLevels(IParameterCalculable& data, int characterId)
{
    std::vector<Level>& levels = data.GetParameterLevelMap()[characterId];
    levels.resize(std::tuple_size_v<CardParameters>, Level{.Value = 1});
    return levels;
}

CardParameters GetParameterRawLevels(IParameterCalculable& data, int characterId)
{
    const std::vector<Level>& levels = GetParameterLevels(data, characterId);
    return {levels[0].Value, levels[1].Value, levels[2].Value};
}

} // namespace Shared::Objects::IParameterCalculableExtensions
