#include "features/profile/figures/ClearCountDetailCell.h"

#include "features/music/widgets/DifficultyLabel.h"

REGISTER_COMPONENT(ClearCountDetailCell);

void ClearCountDetailCell::SetData(ClearCounts counts, std::string_view headerText, bool isDisable)
{
    _publicSettingObjectParent->SetActive(!isDisable);
    _privateSettingObject->SetActive(isDisable);
    if (_headerText)
        _headerText->SetText(headerText);
    for (int index = 0; index < _fullComboCountValues.Count(); ++index) {
        const ChartDifficulty difficulty{std::to_underlying(ChartDifficulty::Easy) + index};
        _fullComboCountValues[index]->SetNumber(counts[difficulty]);
        _difficultyLabel[index]->SetData(difficulty);
    }
}
