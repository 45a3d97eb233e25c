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

// One notice, with a button to the gacha or event that it is about.
class InformationPopUp : public QZVPopupContentBase {
public:
    // Done when it has opened.
    Task<> ShowAsync(Shared::Objects::Information information);

    // It leads to another screen, and is hiding.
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
