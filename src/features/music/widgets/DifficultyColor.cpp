#include "features/music/widgets/DifficultyColor.h"

#include "engine/layout/Theme.h"

Color DifficultyColor(ChartDifficulty difficulty)
{
    static constexpr std::array names{"clear", "easy", "normal", "hard", "expert"};
    return Theme::ColorOf(names.at(std::to_underlying(difficulty)));
}
