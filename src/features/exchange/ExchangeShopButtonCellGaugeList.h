#pragma once

#include "engine/graphics/Shape.h"
#include "ui/pools/ReusableList.h"

struct ExchangeMaster;

// A bar that shows each candidate's share of the votes, in the candidate's colour.
class ExchangeShopButtonCellGaugeList : public ReusableList<Shape> {
public:
    void SetData(const ExchangeMaster* shop, const std::vector<int>& totals);
};
