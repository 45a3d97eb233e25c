#pragma once

#include "engine/streams/Subject.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/Information.h"

class CustomHrefCommand;
class InformationTitleView;
class TextLinkNotifier;

namespace Engine {
class Image;
class Label;
} // namespace Engine

// Shows one notice. If the notice is about a gacha or event that is running, a button leads there.
class InformationPopUp : public QZVPopupContentBase {
public:
    // Completes when the popup is open.
    Task<> ShowAsync(Shared::Objects::Information information);

    // Raised when the player has followed a link to another screen. The popup is then closing.
    const Stream<>& OnLoadScene() const { return _loadSceneSubject; }

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> AddJumpButtonAsync(CommonTextType label, std::string link);
    void Follow(const CustomHrefCommand& link);

    Wired<InformationTitleView> _titleView{this, "_titleView"};
    Wired<Image> _image{this, "_image"};
    Wired<Label> _content{this, "_content"};
    Wired<TextLinkNotifier> _notifier{this, "_notifier"};
    Subject<> _loadSceneSubject;
};
