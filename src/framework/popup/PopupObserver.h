#pragma once

#include "engine/scene/Component.h"
#include "engine/streams/Subject.h"

namespace Orvel::Popup {

// Announces every popup that is shown or hidden. The streams emit the frame of the popup, which is a Popup or a
// FullScreenPopup.
class PopupObserver {
public:
    static PopupObserver& Instance();

    const Stream<Ref<Component>>& OnShowPopup() const { return _onShowPopup; }
    const Stream<Ref<Component>>& OnHidePopup() const { return _onHidePopup; }
    Subject<Ref<Component>>& ShowPopupObserver() { return _onShowPopup; }
    Subject<Ref<Component>>& HidePopupObserver() { return _onHidePopup; }

private:
    Subject<Ref<Component>> _onShowPopup;
    Subject<Ref<Component>> _onHidePopup;
};

} // namespace Orvel::Popup
