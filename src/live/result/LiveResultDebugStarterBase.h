#pragma once

#include "framework/scene/DebugStarterBase.h"
#include "live/result/LiveResultData.h"

template <class Page> class LiveResultDebugStarterBase : public DebugStarterBase<Page> {
protected:
    Task<> InitializeAsync(Ref<Page> page) override { return page->InitializeAsync(LiveResultData::CreateMock()); }
};
