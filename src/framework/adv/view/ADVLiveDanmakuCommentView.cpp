#include "framework/adv/view/ADVLiveDanmakuCommentView.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVLiveDanmakuFontSetting, DataAsset);
REGISTER_COMPONENT(ADVLiveDanmakuCommentView);

void ADVLiveDanmakuCommentView::Render(std::shared_ptr<Picture> icon, const std::string& comment,
                                       const ADVLiveDanmakuFontSetting& font)
{
    _icon->SetActive(bool(icon));
    _icon->SetPicture(std::move(icon));
    if (!_commentText)
        InitializeCommentText(font);
    _commentText->SetText(comment);
}

void ADVLiveDanmakuCommentView::InitializeCommentText(const ADVLiveDanmakuFontSetting& font)
{
    _commentText = _commentObject->GetOrAdd<Label>();
    if (const Font* face = font.FontAsset)
        _commentText->SetFont(*face);
    _commentText->SetFontMaterial({.outline = font.FontOutline});
    _commentText->SetFontSize(static_cast<float>(font.Size));
    _commentText->SetColor(font.TextColor);
    _commentText->SetAlignment({});
}

} // namespace Orvel::ADV
