#include "features/quests/QuestMusicView.h"

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/music/widgets/DifficultyLabel.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(QuestMusicView);

void QuestMusicView::SetData(const QuestBlockMaster* master)
{
    const ChartMaster* chart = master->Chart();
    const MusicMaster* song = chart->Music();
    _musicName->Run(song->GetNameOrHiddenString());
    _level->SetText(chart->LevelText());
    ShowTexture(song->GetTextureAsync(/*forceShow*/ true), _jacketImage);
    _difficultyLabel->SetData(chart->Difficulty);
    _lengthText->SetText(master->ChartSection == ChartSectionType::Full ? "Full" : "Short");
    ShowTexture(master->AssistOption()->GetTextureAsync(), _assistImage);
}
