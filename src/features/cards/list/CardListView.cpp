#include "features/cards/list/CardListView.h"

#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/widgets/ScrollView.h"
#include "features/cards/list/CardListModel.h"
#include "features/cards/list/CardSortFilterPopUp.h"
#include "master/cards/CardMaster.h"
#include "ui/sorting/CheckBoxPanel.h"
#include "ui/sorting/ConnectSortButtons.h"

REGISTER_COMPONENT(CardListView);

using Shared::Objects::Card;

namespace {

// While the list scrolls at this speed or faster, it loads no pictures, because a row would have left the screen before
// its pictures arrive. The unit is layout units per frame.
constexpr float RushingSpeed = 48;

// During the tutorial, the list has a fixed content and order, because the tutorial must know which card comes first.
std::vector<std::shared_ptr<Card>> CardsOfTutorial(std::vector<std::shared_ptr<Card>> cards)
{
    constexpr int TutorialUnitId = 1;
    std::erase_if(cards,
                  [](const auto& card) { return card->Master()->Character()->UnitPrimaryKey != TutorialUnitId; });
    std::ranges::sort(cards, {}, &Card::Id);
    return cards;
}

} // namespace

void CardListView::Initialize(std::vector<std::shared_ptr<Card>> cards, std::shared_ptr<CardListContext> context,
                              const EventSpecificBonusMaster* bonusMaster)
{
    SelectableVerticalGridListManager::Initialize(context ? std::move(context) : std::make_shared<CardListContext>());
    _model = std::make_shared<CardListModel>(std::move(cards), bonusMaster);
    _setting.Set(_model->CurrentSetting());
    if (_model->AllData().empty() && !_context->TextWithoutCards.empty())
        _emptyText->SetText(_context->TextWithoutCards);
    _model->OnUpdateSetting().Subscribe(this, [this](const SortFilterSetting& setting) {
        _context->ScrollPosition = 0;
        UpdateCardList();
        _setting.Set(setting);
    });

    if (_context->SpecificFilter)
        InitializeSpecificToggle();
    InitializeSortFilterButton();
    if (bonusMaster && _eventBonusFilter)
        InitializeEventBonusFilter();
    UpdateCardList();
}

void CardListView::InitializeSpecificToggle()
{
    _specificToggle->SetActive(true);
    _specificToggle->SetSilently(_context->SpecificToggle);
    SoundExtensions::AddSE(_specificToggle->OnChanged).Add(this, [this] { UpdateCardList(); });
}

void CardListView::InitializeSortFilterButton()
{
    ConnectSortButtons<CardSortFilterPopUp>(this, _sortFilterButtonView, [this] { return _model; });
}

void CardListView::InitializeEventBonusFilter()
{
    _eventBonusFilter->SetActive(true);
    _eventBonusFilter->Show(EventSpecificBonusFilter::EventSpecificBonus, _model->EventBonusFilters(), true);
    _eventBonusFilter->SetValue(_model->ChosenEventBonusFilters());
    SoundExtensions::AddSE(_eventBonusFilter->OnValueChanged()).Subscribe(this, [this] {
        _model->UpdateEventBonusFilter(_eventBonusFilter->GetOnValues());
        UpdateCardList();
    });
}

void CardListView::UpdateCardList()
{
    auto cards = TutorialManager::IsMainTutorial() ? CardsOfTutorial(_model->AllData()) : _model->CurrentFilteredData();
    if (_context->SpecificFilter) {
        _context->SpecificToggle = _specificToggle->IsOn();
        std::erase_if(cards, [this](const auto& card) { return !_context->SpecificFilter(*card); });
    }
    const auto isListed = [this](const auto& card) {
        return !_context->SpecificFilter || _context->SpecificFilter(*card);
    };
    _filterHint->SetActive(_model->IsFilterEnable() && std::ranges::any_of(_model->AllData(), isListed));
    _context->IconSettings.ParameterType = _model->SortType();
    SetList(std::move(cards), _context->ScrollPosition);
    LoadPictures();
    _sortFilterButtonView->SetButtonTexts(_model->SortType(), _model->CurrentSetting().SortDirection(),
                                          _model->IsFilterEnable());
}

void CardListView::ShowTutorialNavigator()
{
    _scrollRect->SetVertical(false);
    TutorialNavigator::Show(_scrollRect->Content()->GetNode()->Find<Button>());
}

void CardListView::Update()
{
    if (!_model)
        return;
    const float before = std::exchange(_context->ScrollPosition, GetContentPosition());
    if (std::abs(_context->ScrollPosition - before) < RushingSpeed)
        LoadPictures();
}

void CardListView::LoadPictures()
{
    for (const Ref<CardListCell>& cell : _listItemViewList)
        cell->LoadPicture();
}
