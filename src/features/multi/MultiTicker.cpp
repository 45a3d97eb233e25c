#include "features/multi/MultiTicker.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Theme.h"
#include "engine/motion/Tween.h"
#include "engine/text/Label.h"

REGISTER_COMPONENT(MultiTicker);

const EnumTable& DescribeEnum(MultiTickerForm)
{
    using enum MultiTickerForm;
    static const EnumTable table{{Square, "Square"}, {RightArrow, "RightArrow"}, {LeftArrow, "LeftArrow"}};
    return table;
}

void MultiTicker::SetText(std::string newText)
{
    _mainMessage->SetText(newText);
}

Task<> MultiTicker::ShowAsync()
{
    ShowImmediately();
    if (_isOver || _form == MultiTickerForm::Square)
        return {};
    const float place = GetRect()->Position().x;
    GetRect()->SetX(Side());
    return SlideAsync(place);
}

Task<> MultiTicker::HideAsync()
{
    if (!_isOver && _form != MultiTickerForm::Square)
        co_await SlideAsync(-Side());
    HideImmediately();
}

Task<> MultiTicker::SlideAsync(float x)
{
    return Animate(this, Animated::X(this), x, Theme::Number("slide"), {.ease = Ease::InOutCubic});
}

void MultiTicker::ShowImmediately()
{
    GetNode()->SetActive(!_isOver);
}

void MultiTicker::HideImmediately()
{
    _isOver = true;
    GetNode()->SetActive(false);
}
