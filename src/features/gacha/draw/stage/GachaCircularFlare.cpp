#include "features/gacha/draw/stage/GachaCircularFlare.h"

#include "core/Numbers.h"
#include "engine/layout/Clone.h"
#include "engine/math/Hue.h"
#include "features/gacha/draw/GachaAnimationModel.h"

#include <numbers>

REGISTER_COMPONENT(GachaCircularFlare);

void GachaCircularFlare::Initialize(std::vector<int> rarityIds)
{
    _rarities = std::move(rarityIds);
    const float step = -2 * std::numbers::pi_v<float> / float(_rarities.size());
    for (int index = 0; index < std::ssize(_rarities); ++index) {
        const int rarity = _rarities[index];
        const Color color = At(*_colors, rarity);
        for (const Ref<FlareImage>& image : std::vector<Ref<FlareImage>>{_flareGlow, _flareStreak, _flareShimmer})
            image->SetColor(color.WithAlpha(image->Alpha()));
        _flareAnimationDirector->SetActive(GachaAnimationModel::IsHighRarity(rarity));

        const Ref<LensFlare> flare = Clone(Ref<LensFlare>(_controllerBase), GetNode());
        flare->SetHue(HueOf(color));
        flare->SetScale(0);
        flare->SetBrightness(At(*_intensities, rarity));
        // The first flare is at the top. `step` is negative, so the others follow clockwise.
        const float angle = step * float(index) + std::numbers::pi_v<float> / 2;
        const Vector3 place{_radius * std::cos(angle), _radius * std::sin(angle), 0};
        for (const std::string_view name : {PositionObjectName, CenterObjectName})
            flare->GetNode()->AtPath(name)->GetRect()->SetLocalPosition(place);
        flare->SetActive(true);
        _flares.push_back(flare);
    }
}

Task<> GachaCircularFlare::PlayAsync(CancelToken token)
{
    for (int index = 0; index < std::ssize(_flares); ++index) {
        const Ref<LensFlare> flare = _flares[index];
        const auto scale =
            Animated::Value([flare] { return flare->Scale(); }, [flare](float value) { flare->SetScale(value); });
        Animate(this, scale, At(*_scales, _rarities[index]), _duration, {.ease = *_scaleAnimationCurve});
        co_await CatchCancel(Delay(_interval, token));
    }
}
