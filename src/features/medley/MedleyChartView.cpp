#include "features/medley/MedleyChartView.h"

#include "core/Strings.h"
#include "engine/layout/Theme.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MedleyChartView);

Task<> MedleyChartView::SetDataAsync(const ChartMaster* chart, bool isSelected, bool isForceShow)
{
    const std::string difficulty = EnumName(chart->Difficulty);
    _jacketFrame->SetColor(Theme::ColorOf(ToLower(difficulty)));
    _difficultyLabel->SetText(difficulty);
    _levelText->SetText(chart->LevelText());
    _selectedFrame->SetActive(isSelected);
    return TextureExtensions::BindAsync(chart->Music()->GetTextureAsync(isForceShow), _jacket);
}
