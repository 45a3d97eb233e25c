#pragma once

#include "engine/widgets/Toggle.h"
#include "features/cards/list/CardListCell.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class CardListModel;
class CheckBoxPanel;
class SortFilterButtonView;
class SortFilterSetting;

// A grid of cards, below the controls that sort and filter it. OnSelected() delivers the card that was tapped.
class CardListView : public SelectableVerticalGridListManager<CardListCell, std::shared_ptr<Shared::Objects::Card>,
                                                              std::shared_ptr<CardListContext>> {
public:
    // Call it once. With a `bonusMaster`, the list can also be filtered by this event bonus.
    void Initialize(std::vector<std::shared_ptr<Shared::Objects::Card>> cards,
                    std::shared_ptr<CardListContext> context = nullptr,
                    const EventSpecificBonusMaster* bonusMaster = nullptr);

    void UpdateCardList();
    // Delivers the current setting on subscription, then each new one.
    const Stream<SortFilterSetting>& OnUpdateSetting() const { return _setting; }

    // Stops the list from scrolling, and points the player to its first card.
    void ShowTutorialNavigator();

protected:
    void Update() override;

private:
    void InitializeSpecificToggle();
    void InitializeSortFilterButton();
    void InitializeEventBonusFilter();
    void LoadPictures();

    Wired<SortFilterButtonView> _sortFilterButtonView{this, "_sortFilterButtonView"};
    Wired<CheckBoxPanel> _eventBonusFilter{this, "_eventBonusFilter", Optional};
    Wired<Toggle> _specificToggle{this, "_specificToggle"};
    Wired<Label> _emptyText{this, "_emptyText"};
    Wired<Node> _filterHint{this, "_filterHint"};
    std::shared_ptr<CardListModel> _model;
    Property<SortFilterSetting> _setting;
};
