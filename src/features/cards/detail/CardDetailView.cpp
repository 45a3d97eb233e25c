#include "features/cards/detail/CardDetailView.h"

#include "engine/graphics/Picture.h"
#include "engine/motion/Tween.h"
#include "features/cards/ISingleCardPresenter.h"
#include "features/cards/detail/CardSkillView.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "shared/Player.h"
#include "ui/gauges/ExpDiffModel.h"
#include "ui/gauges/Gauge.h"

#include <numeric>

REGISTER_COMPONENT(CardDetailView);

using namespace Shared::Objects;

class CardUpgradePresenter;
class LimitBreakPresenter;
class SkillUpgradePresenter;

void CardDetailView::SetData(std::shared_ptr<Card> card)
{
    _card = std::move(card);
    ShowLevel();
    ShowParameters();
    _skillView->SetData(*_card);
    _skillLevel->SetNumber(_card->SkillLevel.Value);
    WireTraining();

    constexpr std::array FollowingPose{Card::SDPose::Good, Card::SDPose::Bad, Card::SDPose::Normal};
    ChangeSDPoseAsync(Card::SDPose::Normal).Forget();
    OnPress(
        this, _changeSDCharaPoseButton,
        [=, this] { return ChangeSDPoseAsync(FollowingPose.at(std::to_underlying(_pose))); }, OutgameSE::Select);
}

void CardDetailView::ShowLevel()
{
    const ExpGaugeModel exp(_card->Level, _card->LevelToExp());
    _currentLevel->SetNumber(_card->Level.Value);
    _maxLevel->SetNumber(_card->MaxLevel());
    _expMaxMark->SetActive(exp.IsMaxLevel);
    _expToNextLevel->GetNode()->Parent()->SetActive(!exp.IsMaxLevel);
    _expToNextLevel->SetNumber(exp.ExpToNextLevel);
    _expGauge->SetFillAmount(exp.Progress);
}

void CardDetailView::ShowParameters()
{
    const CardParameters values = _card->GetParameters();
    const CardParameters levels =
        IParameterCalculableExtensions::GetParameterRawLevels(*Player::Data, _card->Master()->CharacterPrimaryKey);
    _totalParam->SetNumber(std::reduce(values.begin(), values.end()));
    for (std::size_t index = 0; index < values.size(); ++index) {
        _params[index]->SetText(fmt::format("{:04}", values[index]));
        _paramPercents[index]->SetText(
            fmt::format("({})", ParameterLevelMaster::Get(levels[index])->EffectValueText()));
    }
}

void CardDetailView::WireTraining()
{
    _upgradeButton->SetActive(_card->CanLevelUp());
    _limitBreakButton->SetActive(!_card->CanLevelUp());
    _limitBreakButton->SetInteractable(_card->CanLimitBreak());
    _skillExpButton->SetInteractable(_card->CanSkillLevelUp());

    const int id = _card->Id;
    OnPress(this, _upgradeButton, [id] { return ISingleCardPresenter::LoadAsync<CardUpgradePresenter>(id); });
    OnPress(this, _limitBreakButton, [id] { return ISingleCardPresenter::LoadAsync<LimitBreakPresenter>(id); });
    OnPress(this, _skillExpButton, [id] { return ISingleCardPresenter::LoadAsync<SkillUpgradePresenter>(id); });
}

Task<> CardDetailView::ChangeSDPoseAsync(Card::SDPose pose)
{
    constexpr float TurnSeconds = 0.1f;
    _pose = pose;
    _changeSDCharaPoseButton->SetInteractable(false);
    const OnExit enable([this] { _changeSDCharaPoseButton->SetInteractable(true); });

    TextureTask loading = _card->LoadSDImageAsync(pose, false);
    co_await Animate(this, Animated::ScaleX(_sdCharacter), 0, TurnSeconds);
    if (const auto texture = co_await Outcome(std::move(loading)); texture && *texture)
        _sdCharacter->SetPicture(Picture::From(*texture));
    co_await Animate(this, Animated::ScaleX(_sdCharacter), 1, TurnSeconds);
}
