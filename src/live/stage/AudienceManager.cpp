#include "live/stage/AudienceManager.h"

#include "core/Random.h"
#include "live/sound/SoundManager.h"

#include <numbers>

REGISTER_COMPONENT(AudienceManager);

void AudienceManager::SetData(Cues cues, Ref<SoundManager> soundManager)
{
    _dataQueue = std::move(cues);
    _soundManager = soundManager;
}

void AudienceManager::OnStart()
{
    SetRandomColorAll();
}

void AudienceManager::SetRandomColorAll()
{
    for (const Ref<Audience>& figure : _objects)
        Paint(*figure, Random::Shared().Int(1, int(MainColors().size())));
}

void AudienceManager::SetColorAll(int unitId)
{
    for (const Ref<Audience>& figure : _objects)
        Paint(*figure, unitId >= 0 && unitId < std::ssize(MainColors()) ? unitId : 0);
}

void AudienceManager::Paint(Audience& figure, int entry) const
{
    if (GetNode()->IsActive())
        figure.SetColor(MainColors().at(entry), _subColors->at(entry));
}

void AudienceManager::Update()
{
    if (!_soundManager)
        return;
    if (!_dataQueue.empty() && _dataQueue.front().first < _soundManager->Time) {
        TakeCue(_dataQueue.front().second);
        _dataQueue.pop_front();
    }

    const float position = _soundManager->MeasurePosition();
    const bool keepsInStep = _soundManager->MeasureIndexAndPosition() > 0 && _isSynchro->at(_currentAnimationType);
    const float pulse = std::cos(position * 4 * std::numbers::pi_v<float>);
    for (const Ref<Audience>& figure : _objects) {
        if (keepsInStep)
            figure->SetAnimationTime(position);
        figure->SetLightColors(Color::White.WithAlpha((pulse + 1) / 2), Color::Black.WithAlpha((1 - pulse) / 4));
    }
}

void AudienceManager::TakeCue(int value)
{
    _isStrong = value % 10 != 0;
    SetRandomColorAll();
    if (const int move = value / 10; move >= 0 && move < std::ssize(*_isSynchro))
        _currentAnimationType = move;
    for (const Ref<Audience>& figure : _objects)
        figure->SetAnimation(_currentAnimationType);
}
