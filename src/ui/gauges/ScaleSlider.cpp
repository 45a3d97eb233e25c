#include "ui/gauges/ScaleSlider.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Clone.h"

REGISTER_COMPONENT(ScaleSlider);

void ScaleSlider::Initialize(int maxValue, int minValue)
{
    const auto maximum = static_cast<float>(maxValue);
    for (int number = 0; number <= maxValue; ++number) {
        const float place = InverseLerp(0, maximum, static_cast<float>(number));
        const Ref<Label> label = number == 0 ? Ref<Label>(_scaleElement) : Clone<Label>(_scaleElement);
        label->SetNumber(number);
        label->GetRect()->SetAnchors({place, 0}, {place, 1});
        if (number < minValue) {
            const Ref<Node> mark = Clone(_markCannotElement);
            mark->GetRect()->SetAnchors({place, 0}, {place, 1});
            mark->SetActive(true);
        }
    }

    _slider->SetRange(_slider->Minimum(), maximum);
    const auto keepAllowed = [this, minimum = static_cast<float>(minValue)] {
        _slider->SetSilently(std::max(_slider->Value(), minimum));
    };
    keepAllowed();
    _slider->OnChanged.Add(this, keepAllowed);
}
