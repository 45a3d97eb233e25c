#include "features/story/notices/EpisodeUnlockPopup.h"

#include "features/story/chapters/ChapterSelectPresenter.h"
#include "features/story/select/UnitInfoView.h"
#include "framework/scene/SceneManager.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EpisodeUnlockPopup, QZVPopupContentBase);

Task<> EpisodeUnlockPopup::ShowAsync(const EpisodeMaster* episode)
{
    const UnitEpisodeMaster* chapter = UnitEpisodeMaster::Get(episode->Id);
    ShowTexture(episode->GetPreviewImageAsync(), _thumbnail);
    _unitInfo->SetData(chapter->UnitPrimaryKey, 0);
    _description->SetText(Format(_description->Text(), chapter->Unit()->Name, episode->Title));
    return SetupAsync([chapter] {
        SceneManager::LoadSceneAsync<ChapterSelectPresenter>([chapter](Ref<ChapterSelectPresenter> screen) {
            return screen->InitializeUnitEpisodesAsync(chapter->Season, chapter->UnitPrimaryKey);
        }).Forget();
    });
}
