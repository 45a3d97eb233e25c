#include "features/music/MusicDetailPopup.h"

#include "master/music/ChartMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MusicDetailPopup, QZVPopupContentBase);

Task<> MusicDetailPopup::ShowAsync(const MusicMaster* music)
{
    SetTitle(CommonTextType::MusicDetail);
    TextureExtensions::BindAsync(music->GetTextureAsync(), _jacket).Forget();
    _musicName->SetText(music->Name);
    _unitName->SetText(music->UnitName());
    _authors->SetText(music->GetAuthors("\n"));
    for (std::size_t difficulty = 0; difficulty < _levels.size(); ++difficulty) {
        if (!_levels[difficulty])
            continue;
        const ChartMaster* chart = ChartMaster::Get(music->Id, static_cast<ChartDifficulty>(difficulty));
        _levels[difficulty]->SetText(chart ? chart->LevelText() : "-");
    }

    co_await AddCloseButtonAsync(CommonTextType::Close);
    co_await ShowAsync();
}
