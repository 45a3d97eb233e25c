#pragma once

#include "engine/text/Label.h"
#include "ui/items/RewardIcon.h"

struct ExchangeItemMaster;

// The icon and the name of what one exchange gives. In a secret shop, both are replaced by placeholders.
class ExchangeItemSubView : public Component {
public:
    void UpdateData(const ExchangeItemMaster* master);
    const std::string& Name() const { return _name->Text(); }

private:
    Wired<Node> _secretIcon{this, "_secretIcon"};
    Wired<RewardIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
};
