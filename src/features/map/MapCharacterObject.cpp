#include "features/map/MapCharacterObject.h"

#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "assets/skeletal/SpineController.h"
#include "core/Format.h"
#include "core/Random.h"
#include "engine/app/Clock.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/particles/Particles.h"
#include "engine/tasks/Combinators.h"
#include "engine/text/Label.h"
#include "features/map/BaloonPanel.h"
#include "master/characters/CharacterMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/town/MapMobMaster.h"

using Orvel::AssetManagement::DownloadInterceptEncryptedPersistentFileAssetLoader;

REGISTER_COMPONENT(MapCharacterObject);

namespace {

std::shared_ptr<IAssetLoader> LoaderOf(std::string folder)
{
    return std::make_shared<DownloadInterceptEncryptedPersistentFileAssetLoader>(std::move(folder));
}

constexpr float lookAhead = 0.01f; // walkers face the point this far ahead on their path, as a share of its length
// How long the map waits for a figure. Usually even a first visit has loaded all figures after two seconds.
constexpr float patienceSeconds = 5;
constexpr float lateFadeSeconds = 0.3f;

// Returns the name of the animation for a motion id. If the tables contain an invalid id, returns the first animation,
// in which the figure stands still.
const std::string& MotionOf(const std::vector<std::string>& names, int id)
{
    return id >= 0 && id < std::ssize(names) ? names[static_cast<std::size_t>(id)] : names.front();
}

} // namespace

Task<> MapCharacterObject::CreateAsync()
{
    _baloonPanel->SetActive(false);
    _spineRect->SetAngles({0, Data->IsOpposite ? 180.0f : 0.0f, 0});
    UpdateNewBadge();
    const Task<> arrival = ArriveAsync();
    co_await WhenAny(arrival, Delay(patienceSeconds));
    if (!_isHere)
        SetActive(false);
}

// Loads the figure, and lets the player tap the person. If the figure cannot be loaded, the person is invisible, but
// the player can still tap their place on the map to watch their story.
Task<> MapCharacterObject::ArriveAsync()
{
    const auto loaded =
        co_await Outcome(Data->CharacterType == MapCharacterType::Mob ? LoadMobAsync() : LoadCharacterAsync());
    if (!loaded)
        LOG_ERROR("{}", MessageOf(loaded.Error()));
    _isHere = true;
    if (Data->IsFirstOfEvent())
        ShowEvent();
    if (Data->MobMaster && Data->MobMaster->MovingPattern != MobMovingPattern::Fixed)
        StartWalk();
    // If the figure took too long to load, CreateAsync() has hidden the person, who fades in now. While a story is
    // playing, _baseAlpha is 0, so the person stays invisible like all others.
    if (!GetNode()->IsActive())
        co_await FadeAsync(0, _baseAlpha, lateFadeSeconds);
}

Task<> MapCharacterObject::LoadCharacterAsync()
{
    co_await _spineController->InitializeAsync(LoaderOf("ondemand/spine/"),
                                               Format("spine_chara_{0:000}{1:0000}", Data->Master->Id, Data->SkinId));
    _spineController->SetAnimation(MotionOf(*_motionNames, Data->MotionId));
    try {
        _spineController->SetSkin(Data->IsOpposite ? "reverse" : "normal");
    } catch (const std::invalid_argument&) {
        // Not every figure has this skin. Without it, the figure keeps its default look.
    }
}

void MapCharacterObject::ShowEvent()
{
    if (const EpisodeMaster* episode = EpisodeMaster::GetOrDefault({EpisodeCategory::Map, Data->Event->Id}))
        _eventText->SetText(episode->Title);
    _baloonPanel->StartFadeAsync().Forget();
}

Task<> MapCharacterObject::LoadMobAsync()
{
    std::vector<std::string> parts = Data->MobMaster->Parts();
    const std::string body = parts.front();
    parts.erase(parts.begin());
    co_await _spineController->InitializeWithPartsAsync(LoaderOf("ondemand/spine_mob/"), body, "00", {}, _mobScale,
                                                        parts);
    _spineController->SetAnimation(MotionOf(*_mobMotionNames, Data->MotionId));
}

// Starts the walk as if the walker had already been on the way for a random time. Otherwise all walkers would be at the
// start of their paths when the map opens. DelaySeconds is subtracted from this time. If the result is below 0, the
// walker waits at the start for that many seconds.
void MapCharacterObject::StartWalk()
{
    const MapMobMaster& mob = *Data->MobMaster;
    const int third = static_cast<int>(mob.MovingDuration / 3);
    _secondsOnWay = static_cast<float>(-Random::Shared().Int(-3 * third, 0)) - mob.DelaySeconds;
    _way.emplace(mob.WayPoints(), mob.MovingPattern == MobMovingPattern::Loop);
}

void MapCharacterObject::Update()
{
    if (!_way)
        return;
    _secondsOnWay += Clock::Delta();
    if (_secondsOnWay < 0)
        return;
    const float progress = std::fmod(_secondsOnWay / Data->MobMaster->MovingDuration, 1.0f);
    const Vector3 position = _way->At(progress);
    if (const float ahead = _way->At(progress + lookAhead).x - position.x; std::abs(ahead) > 0)
        _spineRect->SetAngles({0, ahead < 0 ? 180.0f : 0.0f, 0}); // figures face right unless they are turned
    GetRect()->SetPosition(position.XY());

    if (Data->MobMaster->MovingPattern == MobMovingPattern::OneWay && _baseAlpha >= 1) {
        const float toEnd = std::min(Distance(position, _way->At(0)), Distance(position, _way->At(1)));
        _canvasGroup->SetAlpha(std::min(1.0f, toEnd / *_threasholdDistance));
    }
}

Task<> MapCharacterObject::FadeAsync(float start, float end, float duration)
{
    if (!_isHere) {
        _baseAlpha = end;
        return {};
    }
    SetActive(true);
    _baseAlpha = start;
    return Animate(this,
                   Animated::From(start,
                                  [this](float alpha) {
                                      _baseAlpha = alpha;
                                      _canvasGroup->SetAlpha(alpha);
                                  }),
                   end, duration);
}

void MapCharacterObject::PlayEffect()
{
    if (!_isHere)
        return;
    _particle->SetActive(true);
    _particle->Play();
}
