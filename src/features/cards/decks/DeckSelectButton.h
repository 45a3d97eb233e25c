#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "ui/paging/MultiPageSelectorCell.h"

// The button for one deck, by its id.
class DeckSelectButton : public MultiPageSelectorCell<int> {
public:
    Event<>& OnClick() override { return _button->OnClick; }
    void UpdateContent(const int& deckId, bool isSelected) override;

private:
    Wired<Button> _button{this, "_button"};
    Wired<Label> _selectedLabel{this, "_selectedLabel"}; // Its parent covers the other label.
    Wired<Label> _unselectedLabel{this, "_unselectedLabel"};
    Wired<Node[]> _mainIcons{this, "_mainIcons"};
};
