#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "framework/adv/view/ADVLiveDanmakuFontSetting.h"

namespace Orvel::ADV {

// One comment of a listener during a live stream, with a small icon. Its layout contains the animation that moves it
// across the screen.
class ADVLiveDanmakuCommentView : public Component {
public:
    // When `icon` is null, the place of the icon stays empty.
    void Render(std::shared_ptr<Picture> icon, const std::string& comment, const ADVLiveDanmakuFontSetting& font);

private:
    void InitializeCommentText(const ADVLiveDanmakuFontSetting& font);

    Wired<Image> _icon{this, "_icon"};
    Wired<Node> _commentObject{this, "_commentObject"};
    Ref<Label> _commentText;
};

} // namespace Orvel::ADV
