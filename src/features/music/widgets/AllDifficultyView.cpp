#include "features/music/widgets/AllDifficultyView.h"

#include "master/music/ChartMaster.h"

REGISTER_COMPONENT(AllDifficultyView);

void AllDifficultyView::SetData(const MusicMaster* music)
{
    for (int difficulty = 0; difficulty < _texts.Count(); ++difficulty) {
        if (!_texts[difficulty])
            continue;
        const ChartMaster* chart = ChartMaster::Get(music->Id, static_cast<ChartDifficulty>(difficulty));
        _texts[difficulty]->SetText(chart ? chart->LevelText() : "-");
    }
}

void AllDifficultyView::Clear()
{
    for (const Ref<Label>& text : _texts) {
        if (text)
            text->SetText("");
    }
}
