#pragma once

#include "framework/list/HorizontalGridListManager.h"
#include "ui/lists/SelectableList.h"

template <class TView, class TData, class TContext = Nothing>
class SelectableHorizontalGridListManager
    : public SelectableList<HorizontalGridListManager<TView, TData, TContext>, TData> {};
