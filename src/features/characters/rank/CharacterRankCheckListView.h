#pragma once

#include "ui/cards/CardIcon.h"
#include "ui/lists/SelectableListItemViewBase.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

struct CharacterRankCheckListContext {
    CardIcon::Settings IconSettings{.ShowParameter = false};
};

// A card, with the values that count for the character's rank. It is darkened while its affection is too low for the
// card to count.
class CharacterRankCheckListCell
    : public SelectableListItemViewBase<std::shared_ptr<Shared::Objects::Card>, CharacterRankCheckListContext> {
public:
    Event<>& OnSelected() override { return _icon->OnClick(); }
    void UpdateData(const std::shared_ptr<Shared::Objects::Card>& card) override;

private:
    Wired<CardIcon> _icon{this, "_icon"};
    Wired<Label> _textCardLevel{this, "_textCardLevel"};
    Wired<Label> _textSkillLevel{this, "_textSkillLevel"};
    Wired<Label> _textAffection{this, "_textAffection"};
    Wired<Node> _objCardLevelMax{this, "_objCardLevelMax"};
    Wired<Node> _objSkillLevelMax{this, "_objSkillLevelMax"};
    Wired<Node> _objBlackOutFrame{this, "_objBlackOutFrame"};
};

class CharacterRankCheckListView
    : public SelectableVerticalGridListManager<CharacterRankCheckListCell, std::shared_ptr<Shared::Objects::Card>,
                                               CharacterRankCheckListContext> {};
