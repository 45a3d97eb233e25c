#include "features/cards/training/ParameterUpgradePresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "assets/sound/SoundPlayer.h"
#include "features/cards/training/CardTraining.h"
#include "features/characters/CharacterRankView.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "shared/api/ICharacterService.h"
#include "ui/gauges/Gauge.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

using namespace Shared::Objects;
using namespace Shared::Services;

class ParameterUpgradeDebugStarter : public DebugStarterBase<ParameterUpgradePresenter> {
    Task<> InitializeAsync(Ref<ParameterUpgradePresenter> screen) override
    {
        return screen->InitializeAsync(CharacterMaster::First(), std::make_shared<UpgradeChoice>());
    }
};

REGISTER_COMPONENT(ParameterUpgradePresenter, UpgradePresenterBase);
REGISTER_COMPONENT(ParameterUpgradeDebugStarter);

namespace {

Level& ParameterLevelOf(int characterId, int index)
{
    return IParameterCalculableExtensions::GetParameterLevels(*Player::Data, characterId).at(index);
}

std::string EffectTextOf(const Level& level)
{
    return ParameterLevelMaster::Get(level.Value)->EffectValueText();
}

} // namespace

Task<> ParameterUpgradePresenter::OpenAsync(int characterId, int index)
{
    const auto choice = std::make_shared<UpgradeChoice>();
    choice->Parameter = index;
    return SceneManager::LoadSceneAsync<ParameterUpgradePresenter>(
        [characterId, choice](Ref<ParameterUpgradePresenter> screen) {
            return screen->InitializeAsync(CharacterMaster::Get(characterId), choice);
        });
}

Task<> ParameterUpgradePresenter::InitializeAsync(const CharacterMaster* character,
                                                  std::shared_ptr<UpgradeChoice> choice)
{
    _character = character;
    _titleHeaderModule->UpdateData(character->FullName, CommonTextType::ParameterUpgrade);
    _limitLevel = Player::GetLimitParameterLevel(character->Id);
    _limitText->SetText(LimitText());
    for (int each = 0; each < _parameterTexts.Count(); ++each)
        _parameterTexts[each]->SetText(EffectTextOf(ParameterLevelOf(character->Id, each)));
    Initialize();

    using enum CardParameterType;
    const auto toggles = _tab->Create({EnumText(Param0), EnumText(Param1), EnumText(Param2)});
    ToggleExtensions::ResetToggles(toggles, choice->Parameter);
    ToggleExtensions::OnSelectChanged(toggles).Subscribe(this, [this](int chosen) { ChangeIndex(chosen); });
    KeepChoice(std::move(choice));
    return _rankView->RenderAsync(character);
}

std::string ParameterUpgradePresenter::LimitText() const
{
    const int rank = Player::GetCharacterRank(_character->Id);
    const auto* next =
        ParameterLevelMaster::FirstOrDefault([rank](const auto* row) { return row->NeedsCharacterRank > rank; });
    if (!next)
        return Format(CommonTextType::ParameterUpgradeLimit, _limitLevel->EffectValue);

    const auto opened = ParameterLevelMaster::Where(
        [next](const auto* row) { return row->NeedsCharacterRank == next->NeedsCharacterRank; });
    return Format(CommonTextType::ParameterUpgradeNext, next->NeedsCharacterRank,
                  std::ranges::max(opened, {}, &ParameterLevelMaster::EffectValue)->EffectValue);
}

void ParameterUpgradePresenter::ChangeIndex(int index)
{
    const Level level = ParameterLevelOf(_character->Id, index);
    _index = _choice->Parameter = index;
    _diffModel.emplace(level, ParameterLevelMaster::LevelToExp);
    _beforeText->SetText(EffectTextOf(level));
    for (int each = 0; each < _selectedFrames.Count(); ++each)
        _selectedFrames[each]->SetActive(each == index);
    _selectModel->Reset(level.Exp);
}

bool ParameterUpgradePresenter::CanUseItem(const StockMaster* stock) const
{
    return Shared::Logic::UpgradeItems::CanRaiseParameters(stock, _character->Id);
}

std::shared_ptr<UseItemSelectModel> ParameterUpgradePresenter::CreateModel(const UseItemSelectModel::Items& items) const
{
    return std::make_shared<StandardUseItemSelectModel>(0, _limitLevel->TotalExp, items);
}

void ParameterUpgradePresenter::UpdateView(int currentValue)
{
    if (!_diffModel)
        return;
    const auto reached = ParameterLevelMaster::Where([&](const auto* row) { return row->TotalExp <= currentValue; });
    _diffModel->UpdateLevel({.Value = reached.back()->Level, .Exp = currentValue});
    _confirmButton->SetInteractable(_diffModel->GetExp() > 0);

    const ExpGaugeModel& after = _diffModel->After;
    const bool isAtLimit = after.Level.Value == _limitLevel->Level;
    _gauge->SetFillAmount(isAtLimit ? 1 : after.Progress);
    _nextLevelRemainingText->SetNumber(isAtLimit ? 0 : after.ExpToNextLevel);
    _afterText->SetText(EffectTextOf(after.Level));
    _afterText->SetActive(_diffModel->IsLevelUp());
    _limitText->GetNode()->Parent()->SetActive(isAtLimit);
}

Task<> ParameterUpgradePresenter::ExecuteAsync()
{
    if (!co_await CardTraining::ConfirmAsync(GetText(CommonTextType::LevelUp),
                                             CardTraining::WarningOfLoss(_selectModel->ExcessValue())))
        co_return;

    const int characterId = _character->Id;
    const int levelBefore = ParameterLevelOf(characterId, _index).Value;
    const auto merge = [characterId, index = _index](const UpgradeParameterResponse& reply) {
        ParameterLevelOf(characterId, index) = reply.Level;
        Player::UpdateStocks(reply.Stocks);
    };
    const auto service = ApiClient::Create<ICharacterService>();
    const auto reply = co_await UnlessRefused(
        Merged(service.UpgradeParameterAsync(characterId, _index, _selectModel->GetUsedStocks()), merge));
    if (!reply)
        co_return;
    _choice->Items.clear();

    {
        const auto block = InputBlockController::BlockWithUsing();
        const bool hasRisen = reply->Level.Value != levelBefore;
        _parameterTexts[_index]->SetText(EffectTextOf(reply->Level));
        SoundPlayer::SE().Play(hasRisen ? OutgameSE::CardOverDriveParameterUp : OutgameSE::CardOverDrive);
        co_await (hasRisen ? _animations[_index] : _animationNoLevelUp)->PlayToEnd();
    }
    co_await OpenAsync(characterId, _index);
}
