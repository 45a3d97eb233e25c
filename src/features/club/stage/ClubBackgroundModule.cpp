#include "features/club/stage/ClubBackgroundModule.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Sprite.h"
#include "features/club/stage/ClubCustomizeDisc.h"
#include "framework/scene/SceneManager.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "shared/Player.h"
#include "shared/helpers/AsyncTaskHelper.h"

#include <ranges>

REGISTER_COMPONENT(ClubBackgroundModule, ModuleBase);
REGISTER_COMPONENT(ClubBackgroundModule::SpotConfig).Named("ClubSpotConfig");
REGISTER_COMPONENT(ClubBackgroundModule::Formation).Named("ClubFormation");
REGISTER_COMPONENT(ClubBackgroundModule::OrderSetting).Named("ClubOrderSetting");

namespace {

std::vector<int> MainDeckClothIds()
{
    std::vector<int> ids;
    for (const auto& card : Player::Data->MainDeckMainCards())
        ids.push_back(card->Master()->GetClothCardId(true));
    return ids;
}

// Returns where a dancer is on the way to another place. On the way to the other side of the stage, dancers pass in
// front of the DJ's desk, along the edge of the stage.
Vector3 PlaceOnTheWay(Vector3 from, Vector3 to, float progress)
{
    constexpr float HalfDesk = 2.2f;
    constexpr float StepAside = 0.7f;
    constexpr float EdgeY = 0.45f;
    Vector3 place = from + (to - from) * progress;
    if (from.x * to.x < 0)
        place.y = Lerp(place.y, EdgeY, (HalfDesk + StepAside - std::abs(place.x)) / StepAside);
    return place;
}

void TintBranch(const Node& branch, float brightness)
{
    for (const Ref<Graphic>& graphic : branch.FindAll<Graphic>(WithInactive))
        graphic->SetTint({brightness, brightness, brightness, 1});
}

} // namespace

void ClubBackgroundModule::OrderSetting::Apply() const
{
    for (const Ref<Graphic>& renderer : _renderers)
        renderer->SetSortingOrder(CommonValueTypeExtensions::GetValue(_type));
}

Task<Ref<ClubBackgroundModule>> ClubBackgroundModule::GetInstanceAsync()
{
    static Ref<ClubBackgroundModule> instance;
    static std::optional<Task<Ref<ClubBackgroundModule>>> load;
    if (!instance) {
        if (!load || !load->IsRunning())
            load = SceneManager::LoadModuleAsync<ClubBackgroundModule>(nullptr, false);
        const auto sharedLoad = *load;
        instance = co_await sharedLoad;
    }
    instance->SetActive(true);
    co_return instance;
}

Task<> ClubBackgroundModule::InitializeAsync()
{
    const auto bareStage =
        co_await AssetBundleAssetLoader::Instance()->LoadOrNothingAsync<Template<>>("clubitem_default_stage");
    if (!bareStage)
        co_return;
    const Ref<SpotConfig> config = GetNode()->Add<SpotConfig>();
    config->SpotId = ClubItemSpotMaster::BackgroundId;
    config->DefaultObject = Instantiate(bareStage, _stage);
    _configs.push_back(config);
}

std::vector<Ref<ClubItemObject>> ClubBackgroundModule::Objects() const
{
    const auto objects = _objects | std::views::values;
    return {objects.begin(), objects.end()};
}

std::shared_ptr<Picture> ClubBackgroundModule::GetCurrentSprite(int spotId) const
{
    const Ref<SpotConfig> config = ConfigOf(spotId);
    if (!config || !config->Renderer)
        throw std::out_of_range(fmt::format("The spot {} of the club has no picture", spotId));
    return config->Renderer->GetPicture();
}

Task<> ClubBackgroundModule::SetAsync(std::optional<std::vector<int>> clothIds,
                                      std::optional<Shared::Objects::Club> club, ClubCharacter::SDPose pose,
                                      bool isEnableEffect)
{
    for (const Ref<OrderSetting>& order : _orderSettings)
        order->Apply();

    std::vector<Task<>> loads;
    if (!clothIds)
        clothIds = MainDeckClothIds();
    for (std::size_t index = 0; index < std::min(_characters.size(), clothIds->size()); ++index)
        loads.push_back(_characters[index]->LoadAsync((*clothIds)[index], pose));

    if (!club)
        club = Player::Data->GetClub();
    ApplyFormation(club->FormationId, 0);
    for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList()) {
        if (const auto placed = club->Items.find(spot->Id); placed != club->Items.end() && placed->second)
            loads.push_back(AddAsync(spot->Id, placed->second, isEnableEffect));
        else
            Remove(spot->Id);
    }
    co_await WhenAll(std::move(loads));
}

void ClubBackgroundModule::ApplyFormation(int index, float duration)
{
    const std::vector<Vector3>& positions = _formations[index]->Positions;
    for (const Task<>& move : std::exchange(_formationMoves, {}))
        move.Cancel();
    for (std::size_t place = 0; place < std::min(_characters.size(), positions.size()); ++place) {
        const Ref<Rect> dancer = _characters[place]->GetRect();
        const Vector3 from = dancer->LocalPosition();
        if (from != positions[place])
            _characters[place]->PlayHops(duration);
        _formationMoves.push_back(
            AsyncTaskHelper::SetIntervalAsync(*this, duration, [dancer, from, to = positions[place]](float progress) {
                dancer->SetLocalPosition(PlaceOnTheWay(from, to, progress));
            }));
    }
}

Task<> ClubBackgroundModule::FadeCharactersAsync(float alpha, float totalTime)
{
    std::vector<Task<>> fades;
    for (const Ref<ClubCharacter>& character : _characters)
        fades.push_back(character->FadeAsync(alpha, totalTime));
    return WhenAll(std::move(fades));
}

void ClubBackgroundModule::SetBrightness(float brightness)
{
    _brightness = brightness;
    TintBranch(*_stage, brightness);
    for (const Ref<ClubCharacter>& character : _characters)
        TintBranch(*character->GetNode(), std::min(1.0f, brightness * 1.25f));
}

Task<> ClubBackgroundModule::AddAsync(int spotId, std::shared_ptr<Shared::Objects::ClubItem> item, bool isEnableEffect)
{
    const int request = ++_latestRequests[spotId];
    const PlacedItem placed{item->Id, item->EffectType};
    if (const auto present = _setItems.find(spotId); present != _setItems.end() && present->second == placed) {
        // The item is on the stage already. But if another player's club was shown before, the item's object still uses
        // the data of that club. So the object gets the data of the present club.
        if (const Ref<ClubItemObject> object = ObjectOn(spotId))
            object->SetItem(item);
        co_return;
    }

    const Ref<SpotConfig> config = ConfigOf(spotId);
    if (config && *config->DefaultSprite) {
        const std::shared_ptr<Texture> texture = co_await item->Master()->GetTextureAsync();
        if (texture && config->Renderer && request == _latestRequests[spotId]) {
            config->Renderer->SetPicture(Picture::From(texture));
            _setItems.insert_or_assign(spotId, placed);
        }
        co_return;
    }

    const auto layout = co_await AssetBundleAssetLoader::Instance()->LoadOrNothingAsync<Template<ClubItemObject>>(
        fmt::format("clubitem_{:06}", item->Id));
    if (request != _latestRequests[spotId])
        co_return;
    Empty(spotId);
    if (!layout)
        co_return;
    // The item's template may come from a newer or older server, so that this build cannot read it. Then only this item
    // is missing on the stage.
    Ref<ClubItemObject> object;
    RunGuarded([&] { object = Instantiate(layout, _stage); });
    if (!object)
        co_return;
    TintBranch(*object->GetNode(), _brightness);
    object->Initialize(item);
    object->ToggleEffect(isEnableEffect || _playingEffectSpotId == spotId);
    _objects.emplace(spotId, object);
    _setItems.emplace(spotId, placed);
    if (config && config->DefaultObject)
        config->DefaultObject->SetActive(false);
}

void ClubBackgroundModule::Remove(int spotId)
{
    ++_latestRequests[spotId];
    Empty(spotId);
}

void ClubBackgroundModule::Remove(const ItemPredicate& predicate)
{
    for (const auto& [spotId, object] : auto(_objects)) {
        if (predicate(*object))
            Remove(spotId);
    }
}

void ClubBackgroundModule::Empty(int spotId)
{
    _setItems.erase(spotId);
    Destroy(ObjectOn(spotId).As<Component>());
    _objects.erase(spotId);

    const Ref<SpotConfig> config = ConfigOf(spotId);
    if (config && config->Renderer && *config->DefaultSprite)
        config->Renderer->SetPicture(config->DefaultSprite);
    if (config && config->DefaultObject)
        config->DefaultObject->SetActive(true);
}

void ClubBackgroundModule::ToggleEffectAll(ItemPredicate predicate)
{
    _restorePredicate = std::move(predicate);
    for (const Ref<ClubItemObject>& object : Objects())
        object->ToggleEffect(_restorePredicate(*object));
    _playingEffectSpotId = 0;
}

void ClubBackgroundModule::PlayEffectOneSpot(int spotId)
{
    _playingEffectSpotId = spotId;
    for (const auto& [spot, object] : _objects)
        object->ToggleEffect(spot == spotId);
    _leftDisc->SetEnabled(spotId == ClubItemSpotMaster::LeftDiskId);
    _rightDisc->SetEnabled(spotId == ClubItemSpotMaster::RightDiskId);
}

auto ClubBackgroundModule::ConfigOf(int spotId) const -> Ref<SpotConfig>
{
    const auto found = std::ranges::find(_configs, spotId, [](Ref<SpotConfig> config) { return *config->SpotId; });
    return found == _configs.end() ? nullptr : *found;
}

Ref<ClubItemObject> ClubBackgroundModule::ObjectOn(int spotId) const
{
    const auto found = _objects.find(spotId);
    return found == _objects.end() ? nullptr : found->second;
}
