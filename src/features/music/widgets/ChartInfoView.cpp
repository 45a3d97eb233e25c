#include "features/music/widgets/ChartInfoView.h"

#include "features/cards/decks/DeckEventView.h"
#include "features/events/medley/EventMedleyLive.h"
#include "features/music/widgets/DifficultyLabel.h"
#include "live/start/LiveStartInfo.h"
#include "master/music/ChartMaster.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(ChartInfoView);

void ChartInfoView::SetData(const LiveStartInfo& startInfo)
{
    const std::vector<const ChartMaster*> charts = startInfo.ChartMasters();
    for (std::size_t slot = 0; slot < _jackets.size(); ++slot) {
        _jackets[slot]->SetActive(slot < charts.size());
        if (slot < charts.size())
            ShowTexture(charts[slot]->Music()->GetTextureAsync(/*forceShow*/ true), _jackets[slot]);
    }

    _normalInfo->SetActive(!startInfo.IsMedley());
    _medleyInfo->SetActive(startInfo.IsMedley());
    startInfo.IsMedley() ? ShowMedley(startInfo) : ShowSong(startInfo);
}

void ChartInfoView::ShowSong(const LiveStartInfo& startInfo)
{
    const ChartMaster* chart = startInfo.Charts.at(0)->Master;
    _level->SetText(chart->LevelText());
    _difficulty->SetData(chart->Difficulty);
    _title->Run(chart->Music()->Name);
}

void ChartInfoView::ShowMedley(const LiveStartInfo& startInfo)
{
    std::vector<std::string> levels;
    for (const ChartMaster* chart : startInfo.ChartMasters())
        levels.push_back(chart->LevelText());
    _medleyLevels->SetText(Orvel::Extensions::Join(levels, GetText(CommonTextType::LeftArrowSymbol)));
    if (_deckEventView) {
        const auto event = startInfo.As<EventMedleyLive>();
        _deckEventView->SetActive(event != nullptr);
        if (event)
            _deckEventView->SetData(event->SetlistMaster);
    }
    _medleyTitle->Run(startInfo.GetMusicInfo().Title);
}
