#include "features/medley/MedleyJacketsView.h"

#include "live/ChartModel.h"
#include "master/music/ChartMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MedleyJacketsView);

void MedleyJacketsView::SetData(const std::vector<int>& musicIds)
{
    for (std::size_t slot = 0; slot < std::min(musicIds.size(), _jackets.size()); ++slot)
        ShowTexture(MusicMaster::Get(musicIds[slot])->GetTextureAsync(true), _jackets[slot]);
}

void MedleyJacketsView::SetData(const std::vector<std::shared_ptr<ChartModel>>& charts)
{
    std::vector<int> musicIds;
    for (const auto& chart : charts)
        musicIds.push_back(chart->Master->MusicPrimaryKey);
    SetData(musicIds);
}
