#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "ui/paging/MultiPageSelectorCell.h"

class DeckSelectButton : public MultiPageSelectorCell<int> {
public:
    Event<>& OnClick() override { return _button->OnClick; }
    void UpdateContent(const int& deckId, bool isSelected) override;

private:
    Wired<Button> _button{this, "_button"};
    // The parent node of this label covers _unselectedLabel. The parent node is active only while the deck is selected.
    Wired<Label> _selectedLabel{this, "_selectedLabel"};
    Wired<Label> _unselectedLabel{this, "_unselectedLabel"};
    Wired<Node[]> _mainIcons{this, "_mainIcons"};
};
