// The set-up of a live, and what happens at each judgement. The end of a live is in LiveMainPresenterFinish.cpp.
#include "live/scene/LiveMainPresenter.h"

#include "app/notifications/RemoteNotificationManager.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Canvas.h"
#include "engine/graphics/WarmUp.h"
#include "engine/graphics/world/Camera.h"
#include "engine/streams/Timer.h"
#include "engine/text/Label.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/options/AssistOption.h"
#include "features/shop/SubscriptionIAPManager.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/Option.h"
#include "framework/ui/OnPress.h"
#include "live/cutins/CutinManagerSwitcher.h"
#include "live/display/EvaluationView.h"
#include "live/display/HPView.h"
#include "live/display/LiveFinishAnimation.h"
#include "live/display/LiveLaneView.h"
#include "live/display/LiveMusicInfoAnimation.h"
#include "live/display/ScoreView.h"
#include "live/display/TapEffectManager.h"
#include "live/input/InputManager.h"
#include "live/notes/NoteManager.h"
#include "live/rules/SkillTimes.h"
#include "live/scene/FeverManager.h"
#include "live/scene/LiveLessonManager.h"
#include "live/scene/MedleySongNameAnimation.h"
#include "live/scene/PauseManagerBase.h"
#include "live/scene/SkillManager.h"
#include "live/sound/LiveTimeline.h"
#include "live/sound/SoundManager.h"
#include "live/stage/LiveCharacterManager.h"
#include "live/stage/LiveStage.h"
#include "master/cards/CardMaster.h"
#include "master/music/ChartMaster.h"
#include "ui/screen/FrameRateUtility.h"
#include "ui/screen/ScreenTapEffectController.h"
#include "ui/screen/ScreenUtility.h"

REGISTER_COMPONENT(LiveMainPresenter, ModuleBase).Mark(IgnoreBackSceneAttribute{});

Task<> LiveMainPresenter::InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo,
                                          std::shared_ptr<PauseManagerBase> pauseManager, LiveCast cast)
{
    _startInfo = std::move(startInfo);
    AssetBundleAssetLoader::Instance()->ClearCacheAll();
    RemoteNotificationManager::StopDisplayNotification();
    ScreenTapEffectController::Disabled = true;
    // The clock may have been stopped just before, when the program lost the focus. Start it here, because during a
    // live it does not start by itself when the focus comes back.
    Clock::SetScale(1);

    const std::vector<LiveSkillModel> skills =
        cast.Skills ? *cast.Skills : LiveSkillModel::Of(_startInfo->GetMainCards());
    LivePasses passes;
    passes.HasR2XPass = co_await SubscriptionIAPManager::IsSubscribedR2XPassAsync();
    passes.HasLivePass = co_await SubscriptionIAPManager::IsSubscribedLivePassAsync();
    _model = std::make_shared<LiveModel>(*_startInfo, skills, passes);
    _isMovieMode = !_startInfo->IsTraining && !_startInfo->IsMulti && !_startInfo->IsMedley()
                   && !_startInfo->Kind->IsLent() && _model->FirstChart()->IsMovieMode();

    _pauseManager = std::move(pauseManager);
    _pauseManager->SoundManager = _soundManager;
    Connect();
    _scoreView->Initialize(_startInfo->HasTargetScore(), _model->ShowTechnicalScore());
    _evaluationView->Initialize(_model);
    _hpView->UpdateView(_model->HP(), _model->IsDanger());

    co_await LiveAcbContainer::DownloadAsync();
    _soundManager->Initialize();
    co_await WhenAll(_noteManager->InitializeAsync(LiveTimeline::LoadAsync(_startInfo->ChartMasters(), Section())),
                     _lessonManager->InitializeAsync(_model->FirstChart()->Master->Id),
                     _tapEffectManager->InitializeAsync(std::nullopt, true), SetUpMedleyAsync(),
                     SetUpStageAsync(skills, cast.BackgroundClothIds));
    // A note is grey at first if the scrolling will stop or reverse before the note is due. The first note of a lesson
    // must not be grey, because the player is meant to look at it.
    if (const auto& notes = _noteManager->WaitingNotes(); IsLesson() && !notes.empty())
        notes.front()->SetOriginalMaterial();
    co_await SetUpSkillsAsync();
    SetUpFever();
    // WarmUpAsync() builds meshes that depend on the resolution, so the resolution is set first.
    ScreenUtility::SetInGameResolution();
    co_await WarmUpAsync({GetNode()}, WithInactive);
    FrameRateUtility::SetInGameRate();
}

LiveMainPresenter::MultiViews LiveMainPresenter::InitializeMulti(Ref<MultiConnectionHolderModule> holder,
                                                                 Ref<Canvas> canvas)
{
    _holder = holder;
    if (!holder->IsBattle())
        _feverManager->SetHolder(holder);
    canvas->SetCamera(_mainCamera);
    canvas->SetEnabled(true);
    _finishAnimation->RegisterHideObject(canvas->GetNode());
    _pauseButton->SetInteractable(false);
    holder->OnInterruptLive().Subscribe(this, [this] { _pauseButton->SetInteractable(true); });
    return {_scoreView, _feverManager->OnStatusChanged()};
}

void LiveMainPresenter::Connect()
{
    OnPress(this, _pauseButton, [this] { return _pauseManager->OnPauseAsync(); });
    AndroidBackKey::RegisterClickCallback(_pauseButton);
    _pauseManager->OnReset.Add(this, [this] { ResetAsync(0, false).Forget(); });

    _noteManager->OnJudged.Add(this, [this](Ref<Note> note, Evaluation judged) { EvaluateNote(*note, judged); });
    _noteManager->OnLoopFrame.Add(this, [this] {
        _lessonManager->UpdateView(_soundManager->MeasureIndex());
        _skillManager->UpdateState();
    });
    _noteManager->OnHoldStarted.Add(this, [this](Ref<Note> note) { _tapEffectManager->StartHold(*note); });
    _noteManager->OnHoldEnded.Add(this, [this](Ref<Note> note) { _tapEffectManager->StopHold(*note); });
    _inputManager->OnEmptyTouch.Add(this, [this](Ref<Lane> lane) { _tapEffectManager->PlayEmpty(*lane); });
    _skillManager->OnInvoked.Add(this, [this](const LiveSkillModel& skill) {
        _hpView->UpdateView(_model->HP(), _model->IsDanger());
        _stage->OnSkillInvoked(skill);
        if (Option::Current().ShowSkillCutin)
            _cutinManager->Current()->Play(skill.Card->Master()->Id);
    });
    _feverManager->OnStatusChanged().Subscribe(
        this, [this](FeverStatus status) { _stage->ShowFever(status == FeverStatus::Active); });
    _scoreView->OnScoreRankChanged().Subscribe(
        this, [this](ScoreRank rank) { _stage->Characters()->OnScoreRankChanged(rank); });
}

ChartSectionType LiveMainPresenter::Section() const
{
    return _startInfo->Kind->Section().value_or(TutorialManager::IsMainTutorial() ? ChartSectionType::End
                                                                                  : ChartSectionType::Full);
}

Task<> LiveMainPresenter::SetUpStageAsync(std::vector<LiveSkillModel> skills, std::optional<std::vector<int>> clothIds)
{
    LiveCutinManagerBase::Cards cards;
    std::vector<int> ownClothIds;
    for (const LiveSkillModel& skill : skills) {
        cards.push_back(skill.Card);
        ownClothIds.push_back(skill.Card->Master()->GetClothCardId(true));
    }
    _cutinManager->Prepare(_startInfo->Kind->FiresEverySkill());
    co_await WhenAll(_cutinManager->Current()->InitializeAsync(cards),
                     _stage->InitializeAsync(_startInfo, _model, clothIds.value_or(ownClothIds), _isMovieMode));
    _isMovieMode = _stage->ShowsMovie();
}

Task<> LiveMainPresenter::SetUpMedleyAsync()
{
    if (!_startInfo->IsMedley())
        co_return;
    std::vector<const MusicMaster*> musics;
    for (const ChartMaster* chart : _startInfo->ChartMasters())
        musics.push_back(chart->Music());
    _soundManager->OnChangingMusic.Subscribe(
        this, [this, musics](int index) { _beforeSongName->PlayAsync(musics.at(index)).Forget(); });
    _soundManager->OnChangedMusic.Subscribe(
        this, [this, musics](int index) { _afterSongName->PlayAsync(musics.at(index)).Forget(); });
    co_await WhenAll(_beforeSongName->PrepareAsync(musics), _afterSongName->PrepareAsync(musics));
}

Task<> LiveMainPresenter::SetUpSkillsAsync()
{
    // Lessons and trainings have no skills, so no skill lines appear on their lanes either.
    const bool hasSkills = !IsLesson() && !_startInfo->IsTraining && !_model->Skills().empty();
    co_await _skillManager->InitializeAsync(_model, hasSkills ? PlanSkillTimes() : std::vector<float>());
    if (Option::Current().ShowSkillLine) {
        for (const float time : _skillManager->InvokeTimes())
            _noteManager->AddSkillLine(time);
    }
}

std::vector<float> LiveMainPresenter::PlanSkillTimes() const
{
    constexpr float ShortLiveSeconds = 60;
    const std::vector<LiveSkillModel>& skills = _model->Skills();

    if (_startInfo->Kind->FiresEverySkill()) {
        const NoteManager::Notes notes = _noteManager->GetAllNotes();
        if (notes.empty())
            return {};
        const float end = notes.back()->Time - skills.back().Parameter.Seconds;
        return ChooseSkillTimes(notes.front()->Time, end, {}, static_cast<int>(skills.size()));
    }

    const float start = _noteManager->Timeline().FirstMix().StartTime;
    const float length = _noteManager->Timeline().TotalLength();
    const int count = length < ShortLiveSeconds ? 1 : static_cast<int>(skills.size());
    return ChooseSkillTimes(start, start + length, _noteManager->Cues().SkillTimes, count);
}

void LiveMainPresenter::SetUpFever()
{
    const LiveTimeline& timeline = _noteManager->Timeline();
    const ChartCommonData& song = timeline.Sections().front().Chart->CommonData.value();
    const bool isMedley = _startInfo->IsMedley();
    const float begin = isMedley ? timeline.TotalLength() * 0.7f + timeline.FirstMix().StartTime : song.FeverTime;
    const float prepare = isMedley ? begin - 10 : song.FeverPrepareTime;
    const float end = begin + LiveConfig::Instance().FeverLengthRate() * timeline.TotalLength();

    std::vector<float> noteTimes;
    for (const Ref<Note>& note : _noteManager->GetAllNotes())
        noteTimes.push_back(note->Time);
    _feverManager->SetData(FeverPlan(noteTimes, prepare, begin, end, _model->Passive()));
}

Task<> LiveMainPresenter::OpenAsync()
{
    _uiCanvas->SetEnabled(true);
    return {};
}

Task<> LiveMainPresenter::PlayMusicInfoAnimationAsync()
{
    return _musicInfoAnimation->PlayAsync(_startInfo, _model->Passive().Text);
}

void LiveMainPresenter::ShowOptionTips(std::string_view text)
{
    constexpr float ShownSeconds = 5;
    if (!text.empty())
        _optionTipsText->SetText(text);
    _optionTips->SetActive(true);
    After(this, ShownSeconds, [this] { _optionTips->SetActive(false); });
}

void LiveMainPresenter::EvaluateNote(Note& note, Evaluation judged)
{
    // The top grade is JustPerfect with the live pass, and Perfect without it. Scratches and flicks that keep the combo
    // always get the top grade.
    const bool isTop = judged == Evaluation::JustPerfect || (IsConnected(judged) && note.Data.IsPerfectOrBadType());
    const Evaluation evaluation = !isTop                  ? judged
                                  : _model->HasLivePass() ? Evaluation::JustPerfect
                                                          : Evaluation::Perfect;

    const JudgedNote facts = note.AsJudged();
    const float multiplier = _skillManager->GetScoreMultiplier(facts, evaluation) * _feverManager->Multiplier();
    const int added = _model->AddScore(facts, evaluation, multiplier, _skillManager->IsComboSupported(evaluation));
    OnStateChanged.Emit(_model->ToScoreData());
    ShowModel(added);
    for (const Ref<IEvaluated>& listener : _evaluatedListeners) {
        if (listener)
            listener->OnEvaluated(note, evaluation);
    }
    if (!_startInfo->IsTraining)
        ShowClearRank();
}

// Shows a banner if the player has a full combo. Called after each note, but only the last note can complete a full
// combo.
void LiveMainPresenter::ShowClearRank()
{
    const int rank = std::to_underlying(_model->ClearRank());
    const Ref<Node> banner = _clearRankAnimations[rank];
    if (!banner || banner->IsActive())
        return;
    const int aboveFullCombo = std::max(0, rank - std::to_underlying(Shared::Objects::ClearRank::FullCombo));
    SoundPlayer::SE().Play(OutgameSE(std::to_underlying(OutgameSE::FullCombo) + aboveFullCombo));
    banner->SetActive(true);
}

void LiveMainPresenter::ShowModel(int addedScore)
{
    _scoreView->UpdateView(*_model, addedScore);
    _hpView->UpdateView(_model->HP(), _model->IsDanger());
}

Task<> LiveMainPresenter::ResetAsync(float time, bool isImmediate)
{
    _stage->BeginReset();
    _inputManager->Reset();
    _cutinManager->Current()->Reset();
    for (const Ref<Node>& banner : _clearRankAnimations) {
        if (banner)
            banner->SetActive(false);
    }
    _tapEffectManager->Reset();
    _model->Reset();
    ShowModel(0);
    co_await _noteManager->ResetAsync(time, isImmediate);
    _skillManager->Reset();
    _stage->EndReset();
}

void LiveMainPresenter::Update()
{
    _laneView->UpdateView();
    // Pauses the live while the program does not have the focus. This is tried in every frame, because a live cannot be
    // paused before the music starts, or while the music is wound back.
    if (_pauseManager && !Application::HasFocus())
        _pauseManager->OnPauseAsync().Forget();
}

void LiveMainPresenter::OnDestroy()
{
    // The clock may have been stopped when the program lost the focus. Start it here, because during a live it does not
    // start by itself when the focus comes back. Do this even if the live has failed before it began.
    Clock::SetScale(1);
    if (!_startInfo)
        return;
    Option::Current().ApplyOutGameDisplaySetting();
    AssistOption::Discard();
    ScreenTapEffectController::Disabled = false;
    if (!_leadsToResults)
        RemoteNotificationManager::ResumeDisplayNotification();
}
