#pragma once

#include "framework/list/VerticalGridListManager.h"
#include "ui/lists/SelectableList.h"

template <class TView, class TData, class TContext = Nothing>
class SelectableVerticalGridListManager
    : public SelectableList<VerticalGridListManager<TView, TData, TContext>, TData> {};
