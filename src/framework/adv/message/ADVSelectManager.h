#pragma once

#include "framework/adv/message/ADVViewSelectButton.h"

namespace Orvel::ADV {

// Shows buttons with answers. When the player picks one, all the buttons are removed.
class ADVSelectManager : public Component {
public:
    virtual void Create(const std::string& param, std::function<void()> onSelect);
    // Shows a button for each text, and returns the index of the one that the player picks.
    Task<int> ChooseAsync(const std::vector<std::string>& texts, const CancelToken& token);

private:
    Wired<ADVViewSelectButton> _buttonTemplate{this, "_buttonTemplate"};
    std::vector<Ref<ADVViewSelectButton>> _selectButtons;
};

} // namespace Orvel::ADV
