#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

class ChartDifficultySelectButton : public Component {
public:
    Event<>& OnClick() { return _button->OnClick; }
    void SetInteractable(bool isInteractable) { _button->SetInteractable(isInteractable); }
    // Without a level, the button shows only the name of its difficulty.
    void SetData(const std::optional<std::string>& level, bool isSelected);

private:
    Wired<Node> _selectedObject{this, "_selectedObject"};
    Wired<Node> _unselectedObject{this, "_unselectedObject"};
    Wired<Button> _button{this, "_button"};
    Wired<Label[]> _levelLabels{this, "_levelLabels"};
};
