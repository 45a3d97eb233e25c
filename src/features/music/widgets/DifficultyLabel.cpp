#include "features/music/widgets/DifficultyLabel.h"

#include "core/Strings.h"
#include "features/music/widgets/DifficultyColor.h"

REGISTER_COMPONENT(DifficultyLabel);
REGISTER_COMPONENT(DifficultyMedleyLabel);

void DifficultyLabel::SetData(ChartDifficulty difficulty)
{
    _plate->SetColor(DifficultyColor(difficulty));
    _text->SetText(ToUpper(EnumText(difficulty)));
}

void DifficultyMedleyLabel::SetData(const std::vector<ChartDifficulty>& difficulties)
{
    for (std::size_t slot = 0; slot < std::min(difficulties.size(), _iconImages.size()); ++slot)
        _iconImages[slot]->SetColor(DifficultyColor(difficulties[slot]));
}
