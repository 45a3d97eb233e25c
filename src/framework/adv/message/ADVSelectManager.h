#pragma once

#include "framework/adv/message/ADVViewSelectButton.h"

namespace Orvel::ADV {

// Offers choices. Picking one takes all of them away.
class ADVSelectManager : public Component {
public:
    virtual void Create(const std::string& param, std::function<void()> onSelect);
    // Offers those, and gives the index of the one that is picked.
    Task<int> ChooseAsync(const std::vector<std::string>& texts, const CancelToken& token);

private:
    Wired<ADVViewSelectButton> _buttonTemplate{this, "_buttonTemplate"};
    std::vector<Ref<ADVViewSelectButton>> _selectButtons;
};

} // namespace Orvel::ADV
