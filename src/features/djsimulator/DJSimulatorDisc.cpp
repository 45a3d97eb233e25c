#include "features/djsimulator/DJSimulatorDisc.h"

#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/math/Angles.h"
#include "live/rules/LiveConfig.h"
#include "master/music/MusicMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(DJSimulatorDisc);

void DJSimulatorDisc::ShowMusic(const MusicMaster* music)
{
    _hasMusic = music != nullptr;
    _jacket->SetActive(_hasMusic);
    if (music)
        ShowTexture(music->GetTextureAsync(/*forceShow*/ true), _jacket);
    ToggleFinishing(false);
}

void DJSimulatorDisc::ToggleFinishing(bool isFinishing)
{
    constexpr Color Grey{0.4f, 0.4f, 0.4f};
    _jacket->SetColor(isFinishing ? Grey : Color::White);
    _text->SetText(isFinishing ? GetText(CommonTextType::MixFinished)
                   : _hasMusic ? ""
                               : GetText(CommonTextType::RecommendedMusicSelection));
}

// Counts a scratch when the finger begins to move, and again whenever it changes its direction sharply.
void DJSimulatorDisc::OnDrag(const PointerEvent& event)
{
    const Vector2 delta = event.movement;
    if (delta == Vector2())
        return;
    const auto turnSince = [delta](Vector2 former) {
        return ToDegrees(std::atan2(std::abs(Cross(former, delta)), Dot(former, delta)));
    };
    const bool isStroke = !_prevDelta || turnSince(*_prevDelta) > LiveConfig::Instance().ScratchAngle;
    _prevDelta = delta;
    if (isStroke)
        _onScratch.Emit();
}

void DJSimulatorDisc::Update()
{
    constexpr float DegreesPerSecond = -100;
    _button->SetActive(!_isPlaying && _showButton);
    if (_isPlaying)
        _record->SetTurn(std::fmod(_record->Turn() + DegreesPerSecond * Clock::Delta(), 360.0f));
}
