#include "ui/input/InputFieldAttention.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/text/Label.h"
#include "engine/widgets/TextField.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(InputFieldAttention);

namespace {

constexpr float Gap = 12;

Ref<InputFieldAttention> instance;

} // namespace

void InputFieldAttention::Set(Ref<TextField> input, const std::string& targetName, int limit, int min)
{
    Set(input, min < 1 ? Format(CommonTextType::TextCharacterLimitMax, targetName, limit)
                       : Format(CommonTextType::TextCharacterLimitMinAndMax, targetName, min, limit));
}

void InputFieldAttention::Set(Ref<TextField> input, std::string attention)
{
    input->OnFocus.Add(input.Get(), [input, attention] { Show(input, attention); });
    if (input->HasFocus())
        Show(input, attention);
}

// Checks in every frame whether the field still has the focus. An event would not be enough, because a field does not
// report the end of the edit when it is destroyed.
void InputFieldAttention::UpdateLate()
{
    if (_input && _input->HasFocus())
        Follow();
    else
        SetActive(false);
}

void InputFieldAttention::Show(Ref<TextField> input, const std::string& attention)
{
    if (!instance)
        instance = Instantiate(Layouts::Load<InputFieldAttention>("InputFieldAttention"), nullptr);
    instance->_input = input;
    instance->_attentionText->SetText(attention);
    instance->SetActive(true);
    instance->Follow();
}

// Places the bubble above the right end of the field, where it does not cover the caption. If there is no space above
// the field, the bubble is placed below.
void InputFieldAttention::Follow()
{
    const Box field = _input->GetRect()->WorldBounds();
    const Vector2 low = ToLocal(*GetRect(), {field.Right(), field.Bottom()});
    const Vector2 high = ToLocal(*GetRect(), {field.Right(), field.Top()});
    const Box room = GetRect()->Bounds();
    const Vector2 size = _bubble->Size();

    const bool fitsAbove = high.y + Gap + size.y <= room.Top();
    _bubble->SetLocalPosition(Vector2{Clamp(high.x, room.Left() + size.x + Gap, room.Right() - Gap),
                                      fitsAbove ? high.y + Gap : low.y - Gap - size.y});
}
