#include "features/music/widgets/ChartDifficultySelector.h"

#include "assets/sound/SoundExtensions.h"
#include "features/music/widgets/ChartDifficultySelectButton.h"
#include "master/music/ChartMaster.h"

REGISTER_COMPONENT(ChartDifficultySelector);

void ChartDifficultySelector::SetData(const ChartMaster* chart)
{
    for (const auto& [difficulty, button] : Buttons()) {
        const ChartMaster* sibling = ChartMaster::Get(chart->MusicPrimaryKey, difficulty);
        button->SetInteractable(sibling != nullptr);
        // Compares the difficulties instead of the rows, because an update may have replaced the rows while the list is
        // open.
        button->SetData(sibling ? std::optional(sibling->LevelText()) : std::nullopt, difficulty == chart->Difficulty);
    }
}

void ChartDifficultySelector::SetDifficulty(ChartDifficulty chosen)
{
    for (const auto& [difficulty, button] : Buttons()) {
        button->SetInteractable(true);
        button->SetData(std::nullopt, difficulty == chosen);
    }
}

void ChartDifficultySelector::DisableChange()
{
    for (const auto& [difficulty, button] : Buttons())
        button->SetInteractable(false);
}

void ChartDifficultySelector::OnWake()
{
    for (const auto& [difficulty, button] : Buttons()) {
        SoundExtensions::AddSE(button->OnClick(), OutgameSE::Select).Add(this, [this, difficulty] {
            _onChangeDifficulty.Emit(difficulty);
        });
    }
}

std::vector<std::pair<ChartDifficulty, Ref<ChartDifficultySelectButton>>> ChartDifficultySelector::Buttons() const
{
    std::vector<std::pair<ChartDifficulty, Ref<ChartDifficultySelectButton>>> buttons;
    for (const ChartDifficulty difficulty : EnumValues<ChartDifficulty>()) {
        if (const auto& button = _difficultyButtons[std::to_underlying(difficulty)])
            buttons.emplace_back(difficulty, button);
    }
    return buttons;
}
