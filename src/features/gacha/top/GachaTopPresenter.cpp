#include "features/gacha/top/GachaTopPresenter.h"

#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "core/Strings.h"
#include "engine/canvas/AspectFitter.h"
#include "engine/layout/CloneShown.h"
#include "features/gacha/GachaDrawData.h"
#include "features/gacha/GachaDrawHelper.h"
#include "features/gacha/GachaResultPresenter.h"
#include "features/gacha/GachaSaveData.h"
#include "features/gacha/bonus/GachaSelectBonusListPopup.h"
#include "features/gacha/detail/GachaDetailPopup.h"
#include "features/gacha/detail/GachaPickupCardPopup.h"
#include "features/gacha/top/GachaBonusGauge.h"
#include "features/gacha/top/GachaButton.h"
#include "features/gacha/top/GachaCarousel.h"
#include "features/gacha/top/GachaTopAuditionView.h"
#include "features/gacha/top/GachaTopBackground.h"
#include "features/gacha/top/GachaTopModel.h"
#include "features/gacha/top/GachaTopSlidingWindow.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneFiles.h"
#include "framework/ui/OnPress.h"
#include "master/gacha/GachaMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IGachaService.h"
#include "ui/text/LoopText.h"

using namespace Shared::Services;

REGISTER_COMPONENT(GachaTopPresenter, FadeModuleBase).Mark(BGMAttribute{"bgm_gachatop"});

Task<> GachaTopPresenter::BackAsync()
{
    return SceneManager::BackToAsync<GachaTopPresenter>(
        [](Ref<GachaTopPresenter> screen) { return screen->InitializeAsync(std::make_shared<Context>()); });
}

Task<> GachaTopPresenter::InitializeAsync(std::shared_ptr<Context> context)
{
    const GachaStatus status = co_await ApiClient::Create<IGachaService>().GetStatusAsync();
    _model = std::make_shared<GachaTopModel>(status, context->ForceSelectLastCheckedGachaIndex);
    context->ForceSelectLastCheckedGachaIndex = true;
    const bool hasGachas = !_model->GachaMasters().empty();
    if (!hasGachas && TutorialManager::IsMainTutorial()) {
        // The tutorial has only one draw, and the player has made it. Go back to the missions, where there is a reward
        // for the draw and the tutorial goes on.
        SceneManager::BackToAsync(Orvel::Scene::TypeInScene("TutorialMission")).Forget();
        co_await CancelHere();
    }
    _controls->SetActive(hasGachas);
    _noGacha->SetActive(!hasGachas);
    if (!hasGachas)
        co_return;

    const int firstIndex = _model->SelectedGachaIndex();
    _carousel->SetData(_model->GachaMasters());
    _carousel->Jump(firstIndex);
    _carousel->OnSelectedChanged().Subscribe(this, [this](int index) { _model->SelectGacha(index); });
    ListenToButtons();
    _model->SelectedGachaMaster.Subscribe(this, [this](const GachaMaster* gacha) { ShowGacha(gacha); });

    // Errors are ignored, because the screen is also usable without its background. The picture needs no fade of its
    // own, because it fades in together with the whole screen.
    co_await Outcome(_background->SetCharacterImageAsync(_model, /*fadeTime*/ 0));
    _slidingWindow->SkipSlide();
    SoundExtensions::AddSE(_backButtonModule->OnClickInScene(), OutgameSE::PrevButton).Add(this, [this] {
        _cardFitter->SetEnabled(false);
        BackButtonModule::CheckAndBack();
    });
}

void GachaTopPresenter::ListenToButtons()
{
    const auto gacha = [this] { return _model->SelectedGachaMaster.Get(); };
    OnPress(this, _infoButton, [gacha] { return OpenPopupAsync<GachaDetailPopup>(gacha()); });
    OnPress(this, _pickupCardsButton, [gacha] { return OpenPopupAsync<GachaPickupCardPopup>(gacha()); });
    OnPress(this, _characterChangeButton, [this] { _model->ShowCard.Set(_model->GetPickupNextCard()); });
    OnPress(this, _costumeButton, [this] { _model->IsLive2DMode.Set(!_model->IsLive2DMode.Get()); });
    _auditionView->OnClickResult().Subscribe(
        this, [this](const GachaDrawMaster* draw) { ShowCandidatesAsync(draw).Forget(); });
}

Task<> GachaTopPresenter::FinishOpenAsync()
{
    co_await FadeModuleBase::FinishOpenAsync();
    if (_model->GachaMasters().empty())
        co_return;
    LeadNewcomerToDraw();
    // The background already fits the present values, so only later changes matter.
    _model->IsLive2DMode.Skip(1).Subscribe(this, [this] { UpdateBackground(); });
    _model->ShowCard.Skip(1).Subscribe(this, [this] { UpdateBackground(); });
    co_await OfferSelectBonusesAsync();
    const auto& gachas = _model->GachaMasters();
    const auto audition = std::ranges::find(gachas, GachaType::Audition, &GachaMaster::Type);
    co_await GachaTopAuditionView::ShowDescriptionPopupAsync(audition == gachas.end() ? nullptr : *audition);
}

void GachaTopPresenter::ShowGacha(const GachaMaster* gacha)
{
    GachaSaveData saveData = GachaSaveData::Load();
    saveData.CheckedGachaIDs.insert(gacha->Id);
    saveData.UpdateFirstGachaId(gacha->Id);

    UpdateButtonState(/*forceInvalid*/ false);
    _summary->Run(ReplaceAll(gacha->Summary, "\n", " "));
    _term->SetText(GachaSaveData::GetEndDateString(gacha));
    _background->SetBehindImageAsync(_model).Forget();
    ShowDrawButtons(gacha);
    _slidingWindow->UpdateData(gacha, _model->Status());

    const auto draws = gacha->GetDraws();
    std::vector<int> stockIds;
    for (const GachaDrawMaster* draw : draws)
        stockIds.push_back(draw->StockPrimaryKey);
    _statusHeaderModule->RenderRequiredStockItems(stockIds);
    _auditionView->Render(draws.empty() ? nullptr : draws.front(), _model->AuditionCount(gacha));
}

void GachaTopPresenter::ShowDrawButtons(const GachaMaster* gacha)
{
    for (const Ref<GachaButton>& button : std::exchange(_drawButtons, {}))
        Destroy(button->GetNode());
    for (const GachaTopModel::DrawOption& option : _model->DrawOptions()) {
        const Ref<GachaButton> button = _drawButtons.emplace_back(CloneShown(_gachaButtonBase, _container));
        button->SetData(option.Draw, option.DrawnCount, option.Step);
        button->GetButton()->SetInteractable(option.CanDraw);
        OnPress(this, button->GetButton(), [this, option, rouletteIds = _model->RouletteIds(gacha)] {
            return DrawAsync(option.Draw, rouletteIds, option.DrawnCount);
        });
    }
}

Task<> GachaTopPresenter::DrawAsync(const GachaDrawMaster* draw, std::vector<int> rouletteIds, int drawnCount)
{
    co_await GachaDrawHelper::ConfirmAndExecuteAsync(draw, std::move(rouletteIds), drawnCount);
    // After a successful draw, this screen would be closed by now. So the player has cancelled the draw, or the server
    // has refused it.
    LeadNewcomerToDraw();
}

void GachaTopPresenter::LeadNewcomerToDraw()
{
    if (TutorialManager::IsMainTutorial())
        TutorialNavigator::Show(_drawButtons.front()->GetButton());
}

void GachaTopPresenter::UpdateButtonState(bool forceInvalid)
{
    const std::size_t cardCount = _model->PickupCards().size();
    _characterChangeButton->SetActive(!_model->HasSpecificBG() || _model->IsLive2DMode.Get());
    _characterChangeButton->SetInteractable(!forceInvalid && cardCount > 1);
    _pickupCardsButton->SetInteractable(!forceInvalid && cardCount > 0);
    _costumeButton->SetInteractable(!forceInvalid && cardCount > 0);
}

// Shows the card that is selected now. If the selection changes several times while the background is still changing,
// only the card that was selected last is shown.
void GachaTopPresenter::UpdateBackground()
{
    _needsBgUpdate = true;
    if (!_bgUpdates.IsRunning())
        _bgUpdates = RunBgUpdatesAsync();
}

Task<> GachaTopPresenter::RunBgUpdatesAsync()
{
    co_await NextFrame();
    while (std::exchange(_needsBgUpdate, false))
        co_await Outcome(RefreshBackgroundAsync());
}

Task<> GachaTopPresenter::RefreshBackgroundAsync()
{
    UpdateButtonState(/*forceInvalid*/ true);
    const OnExit enableButtons([this] { UpdateButtonState(/*forceInvalid*/ false); });
    co_await _background->SetCharacterImageAsync(_model);
}

Task<> GachaTopPresenter::OfferSelectBonusesAsync()
{
    // Uses a copy of the counts, because choosing a bonus changes them.
    const auto counts = _model->SelectBonusDict();
    for (const auto& [gachaId, count] : counts) {
        const GachaMaster* gacha = GachaMaster::GetOrDefault(gachaId);
        if (!gacha || gacha->SelectBonusMaxValue <= 0 || count < gacha->SelectBonusMaxValue)
            continue;
        const std::optional<int> newCount = co_await GachaSelectBonusListPopup::ShowAsync(gacha);
        if (!newCount)
            continue;
        _model->UpdateSelectBonus(gachaId, *newCount);
        if (gachaId == _model->SelectedGachaMaster.Get()->Id)
            _selectableCardBonusGauge->Render(gacha->SelectBonusMaxValue, *newCount);
    }
}

Task<> GachaTopPresenter::ShowCandidatesAsync(const GachaDrawMaster* draw)
{
    GachaResponse candidates;
    candidates.AuditionCards = co_await ApiClient::Create<IGachaService>().GetAuditionCardsAsync(draw->Id);
    const auto shown = std::make_shared<GachaDrawData>(std::move(candidates), draw);
    co_await SceneManager::LoadSceneAsync<GachaResultPresenter>(
        [shown](Ref<GachaResultPresenter> screen) { return screen->InitializeAsync(shown); });
}

namespace {

using Context = GachaTopPresenter::Context;

// The link scene:GachaTop[,GACHA] opens this screen. GACHA is the id of the gacha to show. With 0, the screen prefers a
// gacha with a free draw, an unfinished audition, or a gacha that the player has not looked at yet. Without an id, it
// opens on the gacha that was shown last.
const SceneLink gachaTopLink("GachaTop", [](const LinkItems& items) {
    const std::optional<int> gachaId = items.Number(1);
    if (gachaId.value_or(0) != 0)
        GachaSaveData::Load().UpdateFirstGachaId(*gachaId);
    const auto context = std::make_shared<Context>(Context{.ForceSelectLastCheckedGachaIndex = gachaId != 0});
    return SceneLink::With<GachaTopPresenter>([context](auto screen) { return screen->InitializeAsync(context); });
});

class GachaTopDebugStarter : public DebugStarterBase<GachaTopPresenter> {
    Task<> InitializeAsync(Ref<GachaTopPresenter> screen) override
    {
        return screen->InitializeAsync(std::make_shared<Context>());
    }
};

} // namespace

REGISTER_COMPONENT(GachaTopDebugStarter);
