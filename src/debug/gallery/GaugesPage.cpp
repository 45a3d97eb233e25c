#include "debug/gallery/ReportingPage.h"
#include "engine/app/Clock.h"
#include "engine/widgets/Button.h"
#include "ui/gauges/Gauge.h"
#include "ui/gauges/Indicator.h"
#include "ui/gauges/ScaleSlider.h"
#include "ui/gauges/SeekBar.h"
#include "ui/gauges/UsingNumberGauge.h"

namespace {

// The gallery page for gauges, sliders and page dots. One slider sets the value of all gauges. The seek bar moves as if
// a song were playing.
class GaugesPage : public ReportingPage {
    static constexpr int Needed = 10;
    static constexpr int Pages = 5;

    void OnStart() override
    {
        _amount->OnChanged.Add(this, [this] { ShowAmount(); });
        ShowAmount();

        _scale->Initialize(5, 2);
        _scale->GetSlider()->OnChanged.Add(this,
                                           [this] { Report(fmt::format("scale: {}", _scale->GetSlider()->Value())); });

        _seekBar->OnDragEnded.Add(this, [this](float seconds) {
            _songSeconds = seconds;
            Report(fmt::format("seek: {:.0f} s", seconds));
        });

        _indicator->SetUp(Pages);
        _previous->OnClick.Add(this, [this] { Turn(-1); });
        _next->OnClick.Add(this, [this] { Turn(1); });
    }

    void Update() override
    {
        _songSeconds = std::fmod(_songSeconds + Clock::Delta(), _seekBar->Maximum());
        _seekBar->SetValue(_songSeconds);
    }

    void ShowAmount()
    {
        const int amount = static_cast<int>(_amount->Value());
        for (const Ref<Gauge>& gauge : _gauges)
            gauge->SetFillAmount(_amount->Fraction());
        _numberGauges[0]->SetData(amount, Needed, true);
        _numberGauges[1]->SetData(amount, Needed, false);
        _numberGauges[2]->SetData(amount, Needed, false, 4);
    }

    void Turn(int pages) { _indicator->MoveTo(_page = (_page + pages + Pages) % Pages); }

    Wired<Slider> _amount{this, "_amount"};
    Wired<Gauge[]> _gauges{this, "_gauges"};
    Wired<UsingNumberGauge[]> _numberGauges{this, "_numberGauges"};
    Wired<ScaleSlider> _scale{this, "_scale"};
    Wired<SeekBar> _seekBar{this, "_seekBar"};
    Wired<Indicator> _indicator{this, "_indicator"};
    Wired<Button> _previous{this, "_previous"};
    Wired<Button> _next{this, "_next"};
    float _songSeconds = 30;
    int _page = 0;
};

} // namespace

REGISTER_COMPONENT(GaugesPage, ReportingPage);
