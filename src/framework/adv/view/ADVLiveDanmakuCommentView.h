#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "framework/adv/view/ADVLiveDanmakuFontSetting.h"

namespace Orvel::ADV {

// One comment of a live stream, with a small face. Its layout moves it across the screen.
class ADVLiveDanmakuCommentView : public Component {
public:
    // Without an icon there is none.
    void Render(std::shared_ptr<Picture> icon, const std::string& comment, const ADVLiveDanmakuFontSetting& font);

private:
    void InitializeCommentText(const ADVLiveDanmakuFontSetting& font);

    Wired<Image> _icon{this, "_icon"};
    Wired<Node> _commentObject{this, "_commentObject"};
    Ref<Label> _commentText;
};

} // namespace Orvel::ADV
