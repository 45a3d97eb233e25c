#pragma once

#include "engine/text/Label.h"

class AttributeIcon;
class LoopText;
struct CardMaster;

namespace Shared::Logic {
class GachaRates;
}

class GachaMemberCell : public Component {
public:
    void UpdateData(const CardMaster* card, std::string_view rate);

private:
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon"};
    Wired<LoopText> _title{this, "_title"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _rate{this, "_rate"};
};

// Lists the chances for one set of rates: first for each rarity, then for each card.
class GachaRatePanel : public Component {
public:
    void ShowOnce(std::string_view description, const Shared::Logic::GachaRates& rates);

private:
    Wired<Label> _description{this, "_description"};
    Wired<Label> _rateHeaderText{this, "_rateHeaderText"};
    Wired<Label> _rateText{this, "_rateText"};
    Wired<Label> _memberHeaderBase{this, "_memberHeaderBase"};
    Wired<Node> _memberPanelBase{this, "_memberPanelBase"};
    Wired<GachaMemberCell> _memberCellBase{this, "_memberCellBase"};
    bool _isShown = false;
};
