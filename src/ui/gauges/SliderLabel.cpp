#include "ui/gauges/SliderLabel.h"

#include "engine/text/Label.h"
#include "engine/widgets/Slider.h"

REGISTER_COMPONENT(SliderLabel);

void SliderLabel::OnStart()
{
    // Shows the slider's present value, and not the value that the event reports, because another handler of the event
    // may already have changed the value back.
    const auto show = [this] { _label->SetFormat(*_format, _slider->Value()); };
    show();
    _slider->OnChanged.Add(this, show);
}
