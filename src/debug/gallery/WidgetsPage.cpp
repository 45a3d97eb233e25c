#include "core/Format.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Slider.h"
#include "engine/widgets/TextField.h"
#include "engine/widgets/Toggle.h"

// The gallery page for the engine's widgets. A line of text shows the last event of any of them.
class WidgetsPage : public Component {
protected:
    void OnWake() override
    {
        for (const Ref<Button>& button : GetNode()->FindAll<Button>())
            button->OnClick.Add(this, [this, button] { Tell(*button, "click"); });
        for (const Ref<Toggle>& toggle : GetNode()->FindAll<Toggle>())
            toggle->OnChanged.Add(this, [this, toggle](bool isOn) { Tell(*toggle, isOn ? "on" : "off"); });
        for (const Ref<Slider>& slider : GetNode()->FindAll<Slider>())
            slider->OnChanged.Add(this, [this, slider](float value) { Tell(*slider, Format("{0:F2}", value)); });
        for (const Ref<TextField>& field : GetNode()->FindAll<TextField>())
            field->OnEndEdit.Add(this, [this, field](const std::string& text) { Tell(*field, text); });
    }

private:
    void Tell(const Component& widget, const std::string& report)
    {
        _report->SetText(widget.GetNode()->Name() + ": " + report);
    }

    Wired<Label> _report{this, "_report"};
};

REGISTER_COMPONENT(WidgetsPage);
