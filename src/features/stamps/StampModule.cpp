#include "features/stamps/StampModule.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Log.h"
#include "core/Numbers.h"
#include "core/Random.h"
#include "engine/canvas/Rect.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/stamps/StampSelectModule.h"
#include "framework/scene/SceneManager.h"
#include "master/profile/ProfileMasters.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(StampModule, FadeModuleBase);

namespace {

// A stamp that could not be sent is only logged. If the whole room is lost, the MultiConnectionHolderModule tells the
// player.
Task<> SendStampAsync(Ref<MultiConnectionHolderModule> holder, int stampId)
{
    if (!holder || !holder->Client())
        co_return;
    try {
        co_await CatchCancel(holder->Client()->SendStampAsync(stampId));
    } catch (const std::exception& error) {
        LOG_WARNING("The stamp could not be sent to the room: {}", error.what());
    }
}

} // namespace

Task<> StampModule::InitializeAsync(Ref<MultiConnectionHolderModule> holder, std::vector<Ref<Rect>> areas,
                                    ButtonPlace buttonPlace)
{
    _displayAreas = std::move(areas);
    if (_stampSelect)
        return {};
    if (!_loading.IsRunning())
        _loading = LoadPickerAsync(this, holder, buttonPlace);
    return _loading;
}

Task<> StampModule::CloseAsync()
{
    _isClose = true;
    const Task<> unloading = _stampSelect ? SceneManager::UnloadModuleAsync(_stampSelect) : Task<>();
    co_await FadeModuleBase::CloseAsync();
    co_await unloading;
}

Task<> StampModule::LoadPickerAsync(Ref<StampModule> module, Ref<MultiConnectionHolderModule> holder,
                                    ButtonPlace buttonPlace)
{
    const Ref<StampSelectModule> picker =
        co_await StampSelectModule::LoadAsync(/*autoUnload*/ false, buttonPlace == ButtonPlace::Corner);
    if (module && !module->_isClose)
        module->Connect(picker, holder);
    else
        SceneManager::UnloadModuleAsync(picker).Forget();
}

void StampModule::Connect(Ref<StampSelectModule> picker, Ref<MultiConnectionHolderModule> holder)
{
    _stampSelect = picker;
    _stampViews.emplace(_stampViewBase, MostStampsShown, nullptr, /*isActiveProcess*/ true);
    holder->Receiver().OnReceiveStamp.Subscribe(this, [this, holder](const std::pair<std::int64_t, int>& push) {
        ShowStamp(holder->GetUserIndex(push.first), push.second);
    });

    picker->Initialize(/*isDisplayComment*/ false);
    // This only sends the player's stamp to the room. The stamp appears when the room sends it back.
    picker->OnSelected().Subscribe(this,
                                   [holder](const StampMaster* stamp) { SendStampAsync(holder, stamp->Id).Forget(); });
}

void StampModule::ShowStamp(int memberIndex, int stampId)
{
    const Ref<Rect> area = At(_displayAreas, memberIndex);
    const StampMaster* stamp = StampMaster::GetOrDefault(stampId);
    if (!area || !stamp)
        return;

    const auto [bottomLeft, topLeft, topRight, bottomRight] = area->WorldCorners();
    const auto between = [](float from, float to) { return std::lerp(from, to, Random::Shared().Float()); };
    const Vector2 spot{between(bottomLeft.x, topRight.x), between(bottomLeft.y, topRight.y)};

    const Ref<TextureImage> image = _stampViews->Get();
    image->GetRect()->SetPosition(GetRect()->FromWorld(spot).XY());
    ShowTexture(stamp->GetTextureAsync(), image, LoadingLook::Transparent);
    image->SetActive(true);
    SoundPlayer::PlayStamp(stamp);
}
