#include "features/map/MapExpGaugeView.h"

#include "core/Format.h"
#include "engine/motion/Sequence.h"
#include "live/result/exp/LiveResultExpGaugeView.h"
#include "master/characters/CharacterMaster.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(MapExpGaugeCell, HorizontalSlidingCell);
REGISTER_COMPONENT(MapExpGaugeView);

void MapExpGaugeCell::Initialize(const std::pair<int, ExpDiffModel>& change)
{
    const auto& [unitId, model] = change;
    _model = model;
    _unitLogo->Show(unitId);
    if (const UnitMaster* unit = UnitMaster::GetOrDefault(unitId)) {
        _expGauge->SetColor(unit->GetUnitColor());
        _expText->SetColor(unit->GetUnitColor());
    }
    _expText->SetActive(model.GetExp() > 0);
    _expText->SetText(Format("+{0}", model.GetExp()));
    _expText->SetAlpha(0);
    _expTextRect->SetY(*_expTextStartPositionY);
    _expGauge->SetData(model, 0);
}

// Fills the gauge. Meanwhile the text with the gained points rises above the gauge and fades out.
Task<> MapExpGaugeCell::WaitStandbyAnimationAsync(CancelToken token)
{
    constexpr float RisenY = 20;
    return Sequence()
        .Append(Animated::From(0.0f, [this](float progress) { _expGauge->SetData(*_model, progress); }), 1, 1)
        .Join(Animated::Y(_expTextRect), RisenY, 1)
        .Join(Animated::Alpha(_expText), 1, 0.1f)
        .Insert(0.6f, Animated::Alpha(_expText), 0, 0.4f)
        .Wait(0.2f)
        .Play(this, {.token = token, .onCancel = OnCancel::Complete});
}
