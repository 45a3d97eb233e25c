#include "framework/popup/PopupRoot.h"

#include "engine/canvas/Canvas.h"
#include "engine/graphics/Graphic.h"
#include "framework/popup/PopupBlur.h"
#include "framework/popup/PopupObserver.h"

REGISTER_COMPONENT(PopupRoot);

void PopupRoot::EnsureExists()
{
    if (!_rootObject)
        _rootObject = Node::New("PopupRoot")->Add<PopupRoot>();
}

void PopupRoot::DestroyAllPopups()
{
    if (!_rootObject)
        return;
    _rootObject->_popupBackList.clear();
    for (const Ref<Node>& frame : _rootObject->GetNode()->Children())
        Destroy(frame);
}

void PopupRoot::OnWake()
{
    const auto& observer = Orvel::Popup::PopupObserver::Instance();
    observer.OnShowPopup().Subscribe(this, [this](Ref<Component> frame) { Adopt(frame); });
    observer.OnHidePopup().Subscribe(this, [this](Ref<Component> frame) { Drop(frame); });
}

void PopupRoot::Adopt(Ref<Component> frame)
{
    const Ref<Node> node = frame->GetNode();
    node->SetParent(GetNode());
    node->Get<Canvas>()->SetEnabled(true);
    node->Get<Canvas>()->MoveToFront();
    _popupBackList.push_back(node->Get<PopupBlur>());
    ShowNewestBlur();
}

void PopupRoot::Drop(Ref<Component> frame)
{
    std::erase(_popupBackList, frame->GetNode()->Get<PopupBlur>());
    ShowNewestBlur();
}

void PopupRoot::ShowNewestBlur()
{
    std::erase_if(_popupBackList, [](Ref<PopupBlur> blur) { return !blur; });
    for (const Ref<PopupBlur>& blur : _popupBackList) {
        blur->Background()->SetEnabled(blur == _popupBackList.back());
        blur->SetFades(_popupBackList.size() == 1);
    }
}
