#pragma once

#include "engine/scene/Component.h"
#include "engine/streams/Event.h"

template <class TData> class MultiPageSelectorCell : public Component {
public:
    virtual Event<>& OnClick() = 0;
    virtual void UpdateContent(const TData& data, bool isSelected) = 0;
};
