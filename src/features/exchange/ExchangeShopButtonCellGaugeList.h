#pragma once

#include "engine/graphics/Shape.h"
#include "ui/pools/ReusableList.h"

struct ExchangeMaster;

// A bar in which each candidate of a vote has its share, in its colour.
class ExchangeShopButtonCellGaugeList : public ReusableList<Shape> {
public:
    void SetData(const ExchangeMaster* shop, const std::vector<int>& totals);
};
