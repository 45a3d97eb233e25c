#include "features/story/select/StorySelectUnitButtonView.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/widgets/Toggle.h"
#include "master/characters/CharacterMaster.h"
#include "master/characters/ExpMasters.h"
#include "ui/gauges/ExpDiffModel.h"
#include "ui/gauges/Gauge.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(StorySelectUnitButtonView);

void StorySelectUnitButtonView::OnStart()
{
    const auto show = [this](bool isOn) {
        _active->SetActive(isOn);
        _inactive->SetActive(!isOn);
    };
    show(_toggle->IsOn());
    _toggle->OnChanged.Add(this, [this, show](bool isOn) {
        show(isOn);
        if (!isOn)
            return;
        SoundPlayer::SE().Play(OutgameSE::Select);
        _selectSubject.Emit();
    });
}

void StorySelectUnitButtonView::Mark()
{
    _toggle->SetSilently(true);
}

void StorySelectUnitButtonView::SetData(const UnitMaster* unit, Shared::Objects::Level level, bool newBadge)
{
    _newBadge->SetActive(newBadge);
    _unitLogo->Show(unit);
    _rankView->SetActive(unit->CanTraining);
    if (!unit->CanTraining)
        return;
    const ExpGaugeModel model(level, UnitExpMaster::LevelToExp);
    _unitRank->SetNumber(level.Value);
    _expToNextLevel->SetActive(!model.IsMaxLevel);
    _expToNextLevel->SetNumber(model.ExpToNextLevel);
    _rankMax->SetActive(model.IsMaxLevel);
    _unitRankGauge->SetFillAmount(model.Progress);
}
