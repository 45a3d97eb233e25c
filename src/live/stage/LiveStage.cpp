#include "live/stage/LiveStage.h"

#include "app/tutorial/TutorialManager.h"
#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "framework/appbase/Option.h"
#include "live/notes/NoteManager.h"
#include "live/rules/LiveModel.h"
#include "live/sound/SoundManager.h"
#include "live/stage/AudienceManager.h"
#include "live/stage/LiveCharacterManager.h"
#include "live/stage/LiveMovieManager.h"
#include "live/start/LiveStartInfo.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(LiveStage);

namespace {

// In the tutorial, the club is shown with all items of the first set, because a new player's club still has empty
// spots.
void FurnishWithFirstSet(Shared::Objects::Club& club)
{
    club.Items.clear();
    for (const auto& [id, item] : Player::Data->Inventory.ClubItems) {
        if (item->Master()->GroupId == 1)
            club.Items.insert_or_assign(item->Master()->SpotPrimaryKey, item);
    }
}

} // namespace

Task<> LiveStage::InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<const LiveModel> model,
                                  std::vector<int> clothIds, bool wantsMovie)
{
    _model = std::move(model);
    co_await DressClubAsync(startInfo, std::move(clothIds));
    _showsMovie =
        wantsMovie && co_await _movieManager->InitializeAsync(_model->FirstChart()->Master->Music(), _soundManager);
    _club->SetActive(!_showsMovie);
    _audienceManager->SetActive(!_showsMovie && !startInfo->IsRehearsal);
    if (_showsMovie)
        co_return;

    _characterManager->SetCharacters(_club->Characters(), _model, _soundManager);
    if (Option::Current().ShowClubEffect) {
        _clubItemManager.emplace(*_club, _soundManager);
        _noteManager->OnLoopFrame.Add(this, [this] { _clubItemManager->Update(); });
    }
    // The chart's cues tell the dancers, the audience and the club items when to move. The chart is loaded at the same
    // time as the club, so the cues may already exist, or may be built later.
    TakeCues();
    _noteManager->OnCuesBuilt.Add(this, [this] { TakeCues(); });
}

Task<> LiveStage::DressClubAsync(std::shared_ptr<LiveStartInfo> startInfo, std::vector<int> clothIds)
{
    _club = co_await ClubBackgroundModule::GetInstanceAsync();
    if (TutorialManager::IsMainTutorial())
        FurnishWithFirstSet(startInfo->Club());
    co_await _club->SetAsync(clothIds, startInfo->Club(), ClubCharacter::SDPose::Normal, true);
    if (const RaidBossMaster* boss = startInfo->Kind->RaidBossMaster()) {
        _club->ApplyFormation(ClubBackgroundModule::RaidFormationIndex, 0.3f);
        boss->SetRandomTextureId(clothIds);
    }
    _discRenderers[0]->SetPicture(_club->GetCurrentSprite(ClubItemSpotMaster::LeftDiskId));
    _discRenderers[1]->SetPicture(_club->GetCurrentSprite(ClubItemSpotMaster::RightDiskId));
    _club->ToggleEffectAll([showsEffects = Option::Current().ShowClubEffect && !startInfo->IsLesson()](
                               const ClubItemObject& object) { return showsEffects && !object.IsSyncChartTrigger; });
}

void LiveStage::TakeCues()
{
    const LiveCues& cues = _noteManager->Cues();
    _characterManager->SetRhythmTimes({cues.RhythmTimes.begin(), cues.RhythmTimes.end()});
    _audienceManager->SetData({cues.AudienceData.begin(), cues.AudienceData.end()}, _soundManager);
    if (_clubItemManager)
        _clubItemManager->SetTriggers({cues.ClubItemTriggers.begin(), cues.ClubItemTriggers.end()});
}

void LiveStage::OnSkillInvoked(const LiveSkillModel& skill)
{
    constexpr float UnitColorSeconds = 3;
    if (skill.Parameter.RecoveryValue > 0)
        _characterManager->OnRecover();
    _audienceManager->SetColorAll(skill.Card->Master()->Character()->Unit()->ImageIndex());
    _unitColorTimer.Stop();
    _unitColorTimer = After(this, UnitColorSeconds, [this] { _audienceManager->SetRandomColorAll(); });
}

void LiveStage::ShowFever(bool isOn)
{
    for (const Ref<Node>& object : _feverObjects)
        object->SetActive(isOn && Option::Current().ShowFeverEffect);
}

void LiveStage::BeginReset()
{
    if (_showsMovie)
        _movieManager->Stop();
    _characterManager->Reset();
}

void LiveStage::EndReset()
{
    if (_showsMovie)
        _movieManager->Play();
}

void LiveStage::Update()
{
    constexpr float ChangePerSecond = 0.4f;
    if (!_club)
        return;
    const float step = ChangePerSecond * Clock::Delta();
    const float brightness = std::clamp(WantedBrightness(), _brightness - step, _brightness + step);
    if (std::exchange(_brightness, brightness) != brightness)
        _club->SetBrightness(brightness);
}

// The stage is darker while there are notes to hit, so that the notes are always brighter than the stage. It also gets
// darker when the player's life runs low.
float LiveStage::WantedBrightness() const
{
    constexpr float BehindNotes = 0.68f;
    constexpr float LowLife = 300;
    if (_isFinished)
        return 1;
    const NoteManager::Notes& coming = _noteManager->DisplayNotes();
    const bool areHandsFree =
        _noteManager->HoldingNotes().empty() && (coming.empty() || coming.front()->RemainingTime() > 2);
    return (areHandsFree ? 0.92f : BehindNotes) * Lerp(0.5f, 1.0f, float(_model->HP()) / LowLife);
}

// The screens that follow use the same club, so its brightness is restored.
void LiveStage::OnDestroy()
{
    if (_club)
        _club->SetBrightness(1);
}
