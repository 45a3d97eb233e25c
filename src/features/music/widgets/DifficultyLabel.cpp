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
    constexpr std::array<std::string_view, 5> ShortNames{"", "EZ", "NM", "HD", "EX"};
    for (std::size_t slot = 0; slot < std::min(difficulties.size(), _iconImages.size()); ++slot) {
        _iconImages[slot]->SetColor(DifficultyColor(difficulties[slot]));
        _texts[slot]->SetText(ShortNames.at(std::to_underlying(difficulties[slot])));
    }
}
