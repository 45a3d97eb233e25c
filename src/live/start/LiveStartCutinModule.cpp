#include "live/start/LiveStartCutinModule.h"

#include "assets/caches/TextureCache.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Random.h"
#include "engine/graphics/TextureImage.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/SceneManager.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/objects/Card.h"

REGISTER_COMPONENT(LiveStartCutinModule, LiveStartCutinModuleBase);

namespace {

Task<> ShowCutinPictureAsync(Ref<TextureImage> image, const CharacterMaster* character, std::string kind)
{
    const std::string path =
        fmt::format("LiveStartCutin/{:02}/LiveStart{}{:03}.png", character->UnitPrimaryKey, kind, character->Id);
    const auto texture = co_await Outcome(TextureCache::Instance().GetOrLoadAsync(path));
    if (image && texture)
        image->SetTexture(*texture);
}

} // namespace

Task<> LiveStartCutinModule::ShowAsync(std::vector<const CardMaster*> cards, Ref<IModule> caller)
{
    const auto block = InputBlockController::BlockWithUsing();
    const auto cutin = co_await SceneManager::LoadModuleAsync<LiveStartCutinModule>();
    co_await cutin->FillSlotsAsync(cards);
    const CardMaster* speaker = cards.at(Random::Shared().Int(0, static_cast<int>(cards.size())));
    co_await cutin->ShowAsync(caller, speaker->CharacterPrimaryKey);
}

Task<> LiveStartCutinModule::ShowAsync(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards,
                                       Ref<IModule> caller)
{
    std::vector<const CardMaster*> masters;
    for (const auto& card : cards)
        masters.push_back(card->Master());
    return ShowAsync(std::move(masters), caller);
}

Task<> LiveStartCutinModule::FillSlotsAsync(std::vector<const CardMaster*> cards)
{
    std::vector<Task<>> loads;
    for (std::size_t slot = 0; slot < std::min(cards.size(), _charaImages.size()); ++slot) {
        loads.push_back(ShowCutinPictureAsync(_charaImages[slot], cards[slot]->Character(), "Chara"));
        loads.push_back(ShowCutinPictureAsync(_nameImages[slot], cards[slot]->Character(), "Name"));
    }
    co_await WhenAll(std::move(loads));
    for (const Ref<TextureImage>& name : _nameImages)
        name->NativeSize();
    _sePlayback = SoundPlayer::SE().Play(OutgameSE::LiveStart);
    // The layout has a part for raids, but it is always hidden, because raids show the same cut-in as other lives.
    _raidObject->SetActive(false);
}
