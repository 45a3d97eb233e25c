#include "features/map/MapPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/DeepLinkManager.h"
#include "assets/skeletal/SpineInitializer.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/assets/UnusedAssets.h"
#include "engine/text/Label.h"
#include "features/map/AreaMap.h"
#include "features/map/MapExpGaugeView.h"
#include "features/map/MapLoadingView.h"
#include "features/map/MapModel.h"
#include "features/map/NormalMap.h"
#include "features/story/AdvPlayer.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/OpenPopup.h"
#include "live/result/exp/RankupPopups.h"
#include "master/characters/ExpMasters.h"
#include "master/town/MapMaster.h"
#include "shared/Player.h"
#include "shared/services/UserResponse.h"

REGISTER_COMPONENT(MapPresenter, StandardSceneBase).Mark(BGMAttribute::StartedByScreen());

namespace {

constexpr float characterFadeSeconds = 0.3f;

using UnitLevels = OrderedMap<int, Shared::Objects::Level>;

// Returns how the experience of these bands has changed. Bands at the highest level gain nothing, but are in the list
// too. If the list were empty, ShowExperienceAsync() would not even show the experience of the player.
std::vector<std::pair<int, ExpDiffModel>> ChangesSince(const UnitLevels& before, const std::set<int>& bands)
{
    std::vector<std::pair<int, ExpDiffModel>> changes;
    for (const auto& [unitId, level] : before)
        if (bands.contains(unitId))
            changes.emplace_back(unitId,
                                 ExpDiffModel(level, Player::Data->UnitLevels.at(unitId), UnitExpMaster::LevelToExp));
    return changes;
}

} // namespace

Task<> MapPresenter::InitializeAsync()
{
    if (MapModel::Instance()->NeedsUpdateMap())
        MapModel::DeleteInstance();
    _model = MapModel::Instance();

    _titleHeaderModule->UpdateData(CommonTextType::AreaMap, "");
    OnPress(this, _areaMapButton, [this] { return ShowAreaMapAsync(); });
    _normalMap->OnPush().Subscribe(this, [this](const std::shared_ptr<MapCharacterData>& character) {
        if (!character->IsNormalCharacter())
            return;
        SoundPlayer::SE().Play(OutgameSE::OK);
        InvokePushCharacterAsync(character).Forget();
    });
    _areaMap->OnPush().Subscribe(this, [this](const auto& symbol) { TapSymbol(*symbol); });
    SoundExtensions::AddSE(_backButtonModule->OnClickInScene(), OutgameSE::Cancel).Add(this, [this] { GoBack(); });
    // Unlike ShowAsync(), this builds the map without the loading cover, because the previous screen stays visible
    // until this task has completed.
    return IsCurrentMapValid() ? BuildMapAsync() : BuildAreaMapAsync();
}

// Starts the map's music a second time, because the previous screen may have started a song after BuildMapAsync().
Task<> MapPresenter::FinishOpenAsync()
{
    if (IsCurrentMapValid())
        BGMAttribute{MapMaster::Get(_model->CurrentMapId)->BGM}.Play();
    return StandardSceneBase::FinishOpenAsync();
}

void MapPresenter::DisableHeaders()
{
    _statusHeaderModule->DisableButtons();
    _menuButtonModule->Disable();
}

bool MapPresenter::IsCurrentMapValid() const
{
    return MapMaster::GetOrDefault(_model->CurrentMapId) != nullptr;
}

void MapPresenter::TapSymbol(const AreaMapSymbolData& symbol)
{
    if (symbol.MapId == _model->CurrentMapId) {
        SoundPlayer::SE().Play(OutgameSE::Cancel);
        CloseAreaMap();
        return;
    }
    SoundPlayer::SE().Play(OutgameSE::Area);
    _model->ChangeMapId(symbol.MapId);
    ShowAsync().Forget();
}

void MapPresenter::GoBack()
{
    if (_areaMap->GetNode()->IsActive() && IsCurrentMapValid())
        CloseAreaMap();
    else
        BackButtonModule::CheckAndBack();
}

// Builds the current map behind the loading cover. The cover is removed even if building fails.
Task<> MapPresenter::ShowAsync()
{
    co_await _loadingScreen->ShowAsync();
    const auto built = co_await Outcome(BuildMapAsync());
    co_await _loadingScreen->HideAsync();
    built.Rethrow();
}

Task<> MapPresenter::BuildMapAsync()
{
    CloseAreaMap();
    _normalMap->ResetZoom();
    Orvel::Spine::SpineInitializer::ClearModelDataCache();
    const MapMaster* map = MapMaster::Get(_model->CurrentMapId);
    _titleHeaderModule->UpdateData(CommonTextType::AreaMap, map->Name);
    co_await _normalMap->ShowAsync(_model->GetAllCharacterData(), _model->GetObjectData(), map->Id);

    BGMAttribute{map->BGM}.Play();
    if (_model->GetNormalCharacterData().empty()) {
        _normalMap->MoveTo(_mapCenterPosition, 0, 0);
    } else {
        _normalMap->MoveTo(_model->StartAxis, _zoomUpDurationSeconds, _zoomUpDelaySeconds);
        _normalMap->ZoomTo(_zoomUpRate, _zoomUpDurationSeconds, _zoomUpDelaySeconds);
    }
    UnloadUnusedAssets();
    UpdateNewCountBalloon();
}

Task<> MapPresenter::ShowAreaMapAsync()
{
    co_await _loadingScreen->ShowAsync();
    const auto built = co_await Outcome(BuildAreaMapAsync());
    co_await _loadingScreen->HideAsync();
    built.Rethrow();
}

Task<> MapPresenter::BuildAreaMapAsync()
{
    _areaMap->SetActive(true);
    co_await _areaMap->ShowAsync(_model->GetSymbolData(), _areaMapId, _model->CurrentMapId);
    _areaMap->ResetZoom();
    _areaMap->MoveTo(_mapCenterPosition, 0, 0);
}

void MapPresenter::CloseAreaMap()
{
    if (_areaMap->GetNode()->IsActive())
        _areaMap->ResetZoom();
    _areaMap->SetActive(false);
}

void MapPresenter::UpdateNewCountBalloon()
{
    _newCountBalloon->SetActive(_model->HasNew());
    _newCountText->SetNumber(_model->NewCount());
}

Task<> MapPresenter::InvokePushCharacterAsync(std::shared_ptr<MapCharacterData> character)
{
    if (!character->IsNormalCharacter() || !character->Event)
        co_return;
    const OnExit restoreLinks([wereEnabled = DeepLinkManager::Enabled()] { DeepLinkManager::SetEnabled(wereEnabled); });
    DeepLinkManager::SetEnabled(false);

    const UnitLevels levelsBefore = Player::Data->UnitLevels;
    const std::set<int> bands = co_await PlayEpisodeAsync(character->Event->Id);
    _model->SetReadInSpot(character->SpotId);
    _normalMap->UpdateNewBadge();
    _areaMap->UpdateNewBadge();
    UpdateNewCountBalloon();
    {
        const auto block = InputBlockController::BlockWithUsing();
        co_await Delay(characterFadeSeconds);
    }
    co_await ShowExperienceAsync(ChangesSince(levelsBefore, bands), character->SpotId);
}

// Plays the episode, and returns the ids of the bands that gain experience from it. The people on the map fade out
// first, and fade in again afterwards, even if the episode fails.
Task<std::set<int>> MapPresenter::PlayEpisodeAsync(int eventId)
{
    const OnExit comeBack([this] {
        _normalMap->SetActiveZoom(true);
        _normalMap->FadeCharactersAsync(0, 1, characterFadeSeconds).Forget();
    });
    {
        const auto block = InputBlockController::BlockWithUsing();
        _normalMap->SetActiveZoom(false);
        co_await _normalMap->FadeCharactersAsync(1, 0, characterFadeSeconds);
    }
    co_return co_await AdvPlayer::PlayImmediatelyAsync(
        Player::GetOrCreateEpisode(EpisodeCategory::Map, eventId, Shared::Objects::EpisodeStatus::Unlocked));
}

Task<> MapPresenter::ShowExperienceAsync(std::vector<std::pair<int, ExpDiffModel>> units, int spotId)
{
    if (units.empty())
        co_return;
    _normalMap->PlayEffectInSpot(spotId);
    SoundPlayer::SE().Play(OutgameSE::HomeEXPAppear);
    _expGaugeView->ShowAsync(units).Forget();

    auto block = InputBlockController::BlockWithUsing();
    const ExpDiffModel player = co_await _statusHeaderModule->UpdateExpGaugeAsync();
    block.Dispose();
    SoundPlayer::SE().Play(OutgameSE::HomeEXPGet);
    if (player.IsLevelUp())
        co_await OpenPopupAsync<PlayerRankupPopup>(player);
    for (const auto& [unitId, change] : units)
        if (change.IsLevelUp())
            co_await OpenPopupAsync<UnitRankupPopup>(unitId, change.Levels().first, change.Levels().second);
}
