#include "features/tower/TowerStartCutinModule.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Random.h"
#include "engine/graphics/TextureImage.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/SceneManager.h"
#include "master/cards/CardMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(TowerStartCutinModule, LiveStartCutinModuleBase);

Task<> TowerStartCutinModule::ShowAsync(Cards cards, Ref<IModule> caller)
{
    const auto block = InputBlockController::BlockWithUsing();
    const auto cutin = co_await SceneManager::LoadModuleAsync<TowerStartCutinModule>();
    co_await cutin->FillPlacesAsync(cards);
    const auto& speaker = cards.at(Random::Shared().Int(0, static_cast<int>(cards.size())));
    co_await cutin->ShowAsync(caller, speaker->Master()->CharacterPrimaryKey);
}

Task<> TowerStartCutinModule::FillPlacesAsync(Cards cards)
{
    constexpr int AboveScreen = 100;
    const auto loading = InSceneLoading::ShowWithUsing(AboveScreen);
    std::vector<Task<>> loads;
    for (int place = 0; place < _renderers.Count(); ++place) {
        const bool isTaken = place < std::ssize(cards);
        _renderers[place]->GetNode()->Parent()->SetActive(isTaken);
        if (isTaken)
            loads.push_back(TextureExtensions::BindAsync(
                cards[place]->LoadIconImageAsync(Shared::Objects::CardIconTextureSize::Big), _renderers[place]));
    }
    // When a picture cannot be loaded, its place stays dark, and the live starts all the same.
    co_await Outcome(WhenAll(std::move(loads)));
    _sePlayback = SoundPlayer::SE().Play(OutgameSE::LiveStart);
}
