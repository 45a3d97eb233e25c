#pragma once

#include "framework/popup/PopupContentBase.h"

#include <functional>
#include <memory>

namespace Orvel::Popup {

// Holds what an element should show, and adds the element to a popup when BuildAsync is called. It must be held by a
// std::shared_ptr, which BuildAsync keeps alive while it runs.
class IElementBuilder : public std::enable_shared_from_this<IElementBuilder> {
public:
    virtual ~IElementBuilder() = default;
    virtual Task<> BuildAsync(Ref<PopupContentBase> popup) = 0;
};

template <class T> class ElementBuilderBase : public IElementBuilder {
public:
    // Null until BuildAsync has created it.
    Ref<T> Element;

    Task<> BuildAsync(Ref<PopupContentBase> popup) override { return TakeAsync(popup->CreateComponentAsync<T>()); }

protected:
    Task<> TakeAsync(Task<Ref<T>> creation)
    {
        Element = co_await creation;
        if (_onLoad)
            _onLoad();
    }

    std::function<void()> _onLoad;
};

} // namespace Orvel::Popup
