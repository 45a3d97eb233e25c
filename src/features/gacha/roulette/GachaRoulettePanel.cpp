#include "features/gacha/roulette/GachaRoulettePanel.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Format.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/layout/CloneShown.h"
#include "engine/motion/Tween.h"
#include "engine/tasks/Completion.h"
#include "engine/tasks/Waits.h"
#include "features/gacha/roulette/GachaRouletteItemListView.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/input/InputBlockController.h"
#include "framework/ui/OnPress.h"
#include "master/gacha/GachaMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/animation/AnimationSequencer.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/items/StockIcon.h"

REGISTER_COMPONENT(GachaRoulettePanel);

bool GachaRoulettePanel::HasRoulette(const std::vector<const GachaDrawMaster*>& steps)
{
    return std::ranges::any_of(steps,
                               [](const GachaDrawMaster* step) { return !step->RouletteTargetsPrimaryKey.empty(); });
}

int GachaRoulettePanel::TotalSteps(const std::vector<const GachaDrawMaster*>& steps)
{
    int total = 0;
    for (const GachaDrawMaster* step : steps)
        total += step->DrawLimit;
    return total;
}

GachaRoulettePanel::Roulettes GachaRoulettePanel::RoulettesOf(const std::vector<int>& ids)
{
    Roulettes roulettes;
    for (const int id : ids)
        roulettes.push_back(GachaRouletteMaster::Get(id));
    return roulettes;
}

void GachaRoulettePanel::OnWake()
{
    OnPress(this, _closeButton, [this] { SetActive(false); }, OutgameSE::Cancel);
}

void GachaRoulettePanel::Show(const GachaDrawMaster* step, int totalSteps, const Roulettes& won)
{
    _diskAttention->SetText(Format(CommonTextType::GachaRouletteAttention, totalSteps));
    TransformExtensions::DestroyChildren(_disk);
    const auto targets = step->RouletteTargets();
    for (std::size_t index = 0; index < targets.size(); ++index)
        AddSlot(targets[index], totalSteps, 360 * static_cast<float>(index) / static_cast<float>(targets.size()));
    for (std::size_t index = 0; index < targets.size(); ++index) {
        const Ref<Node> line = CloneShown(_diskLineBase, _disk);
        line->GetRect()->SetTurn(360 * (static_cast<float>(index) + 0.5f) / static_cast<float>(targets.size()));
    }
    _itemList->Render(totalSteps, won);
    SetActive(true);
    AndroidBackKey::RegisterClickCallback(_closeButton, GetNode());
}

void GachaRoulettePanel::AddSlot(const GachaRouletteMaster* roulette, int totalSteps, float turn)
{
    const Ref<Node> item = CloneShown(_diskItemBase, _disk);
    item->GetRect()->SetTurn(turn);
    item->Find<StockIcon>()->SetIconAsync(roulette, totalSteps).Forget();
}

Task<> GachaRoulettePanel::SpinAsync(const GachaDrawMaster* step, int totalSteps, const GachaRouletteMaster* hit)
{
    ShowHitImageAsync(totalSteps).Forget();
    // Listen from now on, so that a press counts even while the roulette is still appearing.
    const Completion<> pressed(this);
    _spinButton->OnClick.Add(this, [pressed] { pressed.Complete(); });
    co_await _animation->PlayAsync();
    co_await Outcome(_popupIcon->SetIconAsync(hit, totalSteps, /*holdShowDetail*/ false));
    _popupItemName->SetText(Format(CommonTextType::GachaRouletteGet, hit->GetName()));
    _popupItemDescription->SetText(hit->GetDescription(totalSteps));

    co_await pressed.Get();
    _animation->Play();
    SoundPlayer::SE().Play(OutgameSE::RouletteSpinStart);
    {
        const auto block = InputBlockController::BlockWithUsing();
        const auto targets = step->RouletteTargets();
        const auto slot = std::ranges::find(targets, hit->Id, &GachaRouletteMaster::Id);
        if (slot != targets.end())
            co_await TurnDiskAsync(static_cast<int>(slot - targets.begin()), static_cast<int>(targets.size()));
        SoundPlayer::SE().Play(hit->IsStock() ? OutgameSE::RouletteConfirm2 : OutgameSE::RouletteConfirm1);
        co_await _animation->PlayAsync();
    }

    co_await Until(this, [] { return Pointer::Pressed() || Input::KeyPressed(Key::Enter); });
    SoundPlayer::SE().Play(hit->IsStock() ? OutgameSE::RouletteBonusConfirm2 : OutgameSE::RouletteBonusConfirm1);
    if (const auto place = _itemList->NextItem())
        Animate(this, Animated::WorldPosition(_popupIcon), place->ImagePosition(), 0.5f);
    co_await _animation->PlayAsync();
    if (const auto place = _itemList->NextItem())
        place->Render(hit, totalSteps);
}

Task<> GachaRoulettePanel::ShowHitImageAsync(int totalSteps)
{
    const std::string path = Format("ondemand/gacha/roulette/hit_{0}.png", totalSteps);
    co_await TextureExtensions::BindAsync(path, _hitImage, LoadingLook::Transparent);
    _hitImage->NativeSize();
}

Task<> GachaRoulettePanel::TurnDiskAsync(int slot, int slotCount)
{
    // The speed changes 60 times a second, even if the game draws fewer or more frames. So the disk turns equally fast
    // at any frame rate.
    constexpr float StepSeconds = 1 / 60.f;
    constexpr float Acceleration = 0.5f, HighestSpeed = 7, Braking = 0.07f;
    constexpr float NearEnough = 0.01f;
    constexpr float TickDegrees = 30;

    const float target = -(static_cast<float>(slot) / static_cast<float>(slotCount) + 3) * 360;
    float angle = 0, speed = 0, passed = 0;
    for (;;) {
        co_await NextFrame();
        for (passed += Clock::Delta(); passed >= StepSeconds; passed -= StepSeconds) {
            const float left = angle - target;
            speed = std::min({speed + Acceleration, left * Braking, HighestSpeed});
            const float next = angle - speed;
            if (static_cast<int>(angle / TickDegrees) != static_cast<int>(next / TickDegrees))
                SoundPlayer::SE().Play(OutgameSE::RouletteSpin);
            angle = next;
            _disk->GetRect()->SetTurn(angle);
            if (left < NearEnough)
                co_return;
        }
    }
}
