#include "engine/graphics/GraphicSettings.h"

#include "engine/scene/Field.h"
#include "engine/scene/SettingText.h"

namespace Engine {

void ParseSetting(std::string_view text, CornerRadii& radii)
{
    const std::vector<float> numbers = text == "pill" ? std::vector{CornerRadii::Pill} : ParseNumbers(text);
    if (numbers.size() == 1)
        radii = CornerRadii::All(numbers[0]);
    else if (numbers.size() == 4)
        radii = {numbers[0], numbers[1], numbers[2], numbers[3]};
    else
        throw FieldError("expected \"pill\", one radius, or four");
}

void ParseSetting(std::string_view text, Gradient& gradient)
{
    ParseSetting(text, gradient.stops);
}

const EnumTable& DescribeEnum(Aspect)
{
    using enum Aspect;
    static const EnumTable table{{Stretch, "Stretch"}, {Contain, "Contain"}, {Cover, "Cover"}};
    return table;
}

const EnumTable& DescribeEnum(FillOrigin)
{
    using enum FillOrigin;
    static const EnumTable table{
        {Left, "Left"}, {Right, "Right"}, {Bottom, "Bottom"},
        {Top, "Top"},   {Clock, "Clock"}, {CounterClock, "CounterClock"},
    };
    return table;
}

} // namespace Engine
