#include "features/options/LatencyAdjustPopup.h"

#include "assets/sound/SoundPlayer.h"
#include "assets/sound/players/BGMPlayer.h"
#include "assets/sound/players/RodArudizu.h"
#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "features/options/items/LatencySteps.h"
#include "features/options/items/OptionSpinnerItem.h"
#include "features/options/items/PressTrigger.h"

REGISTER_COMPONENT(LatencyAdjustPopup, QZVPopupContentBase);

namespace {

// If a paused live lies below this popup, the live still turns the keys of its lanes into simulated touches.
// Input::KeyPressed() does not report these keys, so this also looks for such touches.
bool IsLaneKeyPressed()
{
    const auto isKeyGoingDown = [](const Touch& touch) {
        return touch.key != Key::None && touch.phase == TouchPhase::Began;
    };
    return Input::KeyPressed(Key{'f'}) || Input::KeyPressed(Key{'j'})
           || std::ranges::any_of(Input::Touches(), isKeyGoingDown);
}

} // namespace

Task<std::optional<float>> LatencyAdjustPopup::ShowAsync(float currentLatency)
{
    return _answer.WhenClosedAsync(OpenAsync(currentLatency));
}

Task<> LatencyAdjustPopup::OpenAsync(float currentLatency)
{
    SetTitle("音效延遲調整");
    _latency->Initialize(0);
    _latency->SetValue(currentLatency);
    _tapEventTrigger->OnDown.Add(this, [this] { MarkTap(); });

    // The test sound is played in the same way as the songs of lives, so that it has the same delay.
    _player.emplace().SetCue(Orvel::Sound::RodArudizu::GetOrAddAcb("bgm/bgm_taptiming"), 0);
    _playback = SoundPlayer::PlayWithTimeStretch(*_player);
    SoundPlayer::BGM().TogglePause(true);
    // When the window gets the focus back, the background music is resumed, so it is paused again here.
    Application::OnFocus.Add(this, [this](bool hasFocus) {
        SoundPlayer::BGM().TogglePause(true);
        _playback.Pause(!hasFocus);
    });

    co_await AddCancelButtonAsync();
    co_await AddButtonAsync("OK", [this] { _answer.Give(_latency->Value()); });
    co_await ShowAsync();
}

void LatencyAdjustPopup::UpdateEarly()
{
    const int delay = SoundPlayer::TimeStretchLatencyMs + LatencySteps::ToMilliseconds(_latency->Value());
    const float seconds = static_cast<float>(_playback.PositionMs() - delay) * 0.001f;
    const float height = 1 - std::fmod(seconds / MeasureTime, 1.0f);
    _note->SetAnchors({0, height}, {1, height});
    if (IsLaneKeyPressed())
        MarkTap();
}

void LatencyAdjustPopup::OnDestroy()
{
    if (!_player)
        return;
    _player.reset();
    SoundPlayer::BGM().TogglePause(false);
}

void LatencyAdjustPopup::MarkTap()
{
    _tapPosition->SetActive(true);
    _tapPosition->SetAnchors(_note->AnchorMin(), _note->AnchorMax());
}
