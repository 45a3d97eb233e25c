#include "ui/gauges/SliderLabel.h"

#include "engine/text/Label.h"
#include "engine/widgets/Slider.h"

REGISTER_COMPONENT(SliderLabel);

void SliderLabel::OnStart()
{
    // The slider is asked, since a listener before this one may have put the value back.
    const auto show = [this] { _label->SetFormat(*_format, _slider->Value()); };
    show();
    _slider->OnChanged.Add(this, show);
}
