#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/Club.h"

// The preview of a club item: where it stands and what it does.
class ClubItemDetailPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(std::shared_ptr<Shared::Objects::ClubItem> item);

private:
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Label> _spotText{this, "_spotText"};
    Wired<Label> _effectText{this, "_effectText"};
    Wired<Label> _descriptionText{this, "_descriptionText"};
    Wired<Node> _maxLevelWarningText{this, "_maxLevelWarningText"};
};
