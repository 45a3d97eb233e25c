#pragma once

#include "framework/popup/PopupContentBase.h"

#include <functional>
#include <memory>

namespace Orvel::Popup {

// Describes an element ahead of time, and adds it to a popup when asked. Held by std::shared_ptr.
class IElementBuilder : public std::enable_shared_from_this<IElementBuilder> {
public:
    virtual ~IElementBuilder() = default;
    virtual Task<> BuildAsync(Ref<PopupContentBase> popup) = 0;
};

template <class T> class ElementBuilderBase : public IElementBuilder {
public:
    // Null until it is built.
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
