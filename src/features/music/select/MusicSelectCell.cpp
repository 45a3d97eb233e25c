#include "features/music/select/MusicSelectCell.h"

#include "app/tutorial/TutorialManager.h"
#include "core/Format.h"
#include "engine/motion/ClipPlayer.h"
#include "features/music/widgets/AllDifficultyView.h"
#include "features/music/widgets/ClearInfoView.h"
#include "features/music/widgets/ClearRankIcon.h"
#include "features/music/widgets/DifficultyColor.h"
#include "features/music/widgets/MusicCategoryLabel.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/score/ScoreViewTypeContainer.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MusicSelectCell);

void MusicSelectCell::UpdateData(ChartItem model)
{
    StopSelectAnimation();
    _model = std::move(model);
    const MusicMaster* music = _model->Master->Music();

    // When only the difficulty has changed, the cover is not loaded again, because it would flicker.
    if (std::exchange(_music, music) != music) {
        ShowTexture(music->GetTextureAsync(), _jacketImage);
        _musicName->SetText(music->Name);
        _categoryLabel->Show(music->Category);
        if (_unitName)
            _unitName->SetText(music->UnitName());
        if (_allDifficultyView)
            _allDifficultyView->SetData(music);
        if (_bpmText)
            _bpmText->SetText(Format("BPM:{0}", music->MusicBpm));
    }

    const Color tint = DifficultyColor(_model->Master->Difficulty);
    for (const Ref<Graphic>& graphic : _difficultyTinted)
        graphic->SetColor(tint);
    _clearInfoView->UpdateData(*_model, _scoreViewType ? _scoreViewType->CurrentType() : ScoreViewType::Score);
    if (_starsIcon)
        _starsIcon->Show(music->Id);

    const bool isMissing = !Player::IsOwnedMusic(music) && !TutorialManager::IsMainTutorial();
    _notOwnedIcon->SetActive(isMissing);
    _favoriteIcon->SetActive(!isMissing && Player::IsFavorite(music->Id));
}

void MusicSelectCell::StartSelectAnimation(bool isPlayingZoomAnimation)
{
    if (_isChosen)
        return;
    ShowChosen(true);
    if (_zoomAnimation) {
        _zoomAnimation->State("ZoomCell")->SetNormalizedTime(isPlayingZoomAnimation ? 0 : 1);
        _zoomAnimation->Play("ZoomCell");
    }
}

void MusicSelectCell::StopSelectAnimation()
{
    if (!_isChosen)
        return;
    ShowChosen(false);
    if (_zoomAnimation)
        _zoomAnimation->Play("ResetCell");
}

void MusicSelectCell::ShowChosen(bool isChosen)
{
    _isChosen = isChosen;
    for (const Ref<Node>& object : _chosenObjects)
        object->SetActive(isChosen);
    for (const Ref<LoopText>& name : {Ref<LoopText>(_musicName), Ref<LoopText>(_unitName)}) {
        if (name)
            isChosen ? name->Play() : name->Stop();
    }
}
