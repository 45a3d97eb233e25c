#include "core/Random.h"
#include "engine/widgets/Button.h"
#include "ui/effects/Autograph.h"
#include "ui/effects/RadarChart.h"
#include "ui/effects/TextureExtensions.h"

// The gallery page for image effects. Its button plays the animated effects again.
class EffectsPage : public Component {
protected:
    void OnWake() override
    {
        _replayButton->OnClick.Add(this, [this] {
            ShuffleRadarChart();
            _autograph->Write();
            ShowTexture(LoadSlowlyAsync(), _loadingImage);
        });
    }

private:
    void ShuffleRadarChart()
    {
        std::vector<float> values = _radarChart->Values();
        for (float& value : values)
            value = Random::Shared().Float(0.2f, 1);
        _radarChart->AnimateAsync(values, 0.4f).Forget();
    }

    Task<std::shared_ptr<Texture>> LoadSlowlyAsync()
    {
        const std::shared_ptr<Texture> texture = _loadingImage->GetTexture();
        co_await Delay(1.5f);
        co_return texture;
    }

    Wired<RadarChart> _radarChart{this, "_radarChart"};
    Wired<Autograph> _autograph{this, "_autograph"};
    Wired<TextureImage> _loadingImage{this, "_loadingImage"};
    Wired<Button> _replayButton{this, "_replayButton"};
};

REGISTER_COMPONENT(EffectsPage);
