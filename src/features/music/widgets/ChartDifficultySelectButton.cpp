#include "features/music/widgets/ChartDifficultySelectButton.h"

REGISTER_COMPONENT(ChartDifficultySelectButton);

void ChartDifficultySelectButton::SetData(const std::optional<std::string>& level, bool isSelected)
{
    for (const Ref<Label>& label : _levelLabels) {
        label->SetText(level.value_or(""));
        label->SetActive(level.has_value());
    }
    _selectedObject->SetActive(isSelected);
    _unselectedObject->SetActive(!isSelected);
}
