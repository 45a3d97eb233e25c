#pragma once

#include "live/rules/Lane.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/ChartData.h"

using Shared::Logic::Evaluation;
using Shared::Logic::EvaluationExtensions::IsConnected;
using Shared::Objects::NoteData;
using Shared::Objects::NoteTraits;
using Shared::Objects::NoteType;

// The tuning of all lives. Its values stand in the layout of this name.
class LiveConfig : public DataAsset {
public:
    static constexpr int LaneCount = 7;
    static constexpr int CenterLaneId = 3;

    static const LiveConfig& Instance();

    // The least squared speed of a scratch, in inches a second.
    Setting<float> ScratchThreshold{this, "ScratchThreshold"};
    // Motions that differ by fewer degrees are one stroke.
    Setting<float> ScratchAngle{this, "ScratchAngle"};
    // After so many seconds a new stroke in the same direction counts again.
    Setting<float> ScratchInterval{this, "ScratchInterval"};
    // The least speed of a flick of the slider, in lanes a second.
    Setting<float> SFlickThreshold{this, "SFlickThreshold"};

    // By lane id.
    const std::vector<Ref<Lane>>& Lanes() const { return _lanes; }
    int GetDamage(Evaluation evaluation) const { return _damages->at(std::to_underlying(evaluation)); }
    // The outer edges of Good and of Bad, in seconds.
    float BadTime() const { return _evaluationTimes->at(std::to_underlying(Evaluation::Good)); }
    float MissTime() const { return _evaluationTimes->at(std::to_underlying(Evaluation::Bad)); }
    // The grade of a hit that is so many seconds early or late.
    Evaluation GetEvaluation(float gap) const;
    // Whether hits of this kind go into the statistics of timing.
    bool IsGapTargetType(NoteType type) const { return std::ranges::count(*_gapTargetTypes, type) > 0; }

    // How many seconds after a break a slider path can be taken up again.
    float SlideRecoveryTime() const { return _slideRecoveryTime; }
    // How many seconds before the fever its gauge must be full, and which share of the live the fever lasts.
    float FeverMargin() const { return _feverMargin; }
    float FeverLengthRate() const { return _feverLengthRate; }

private:
    Wired<Lane[]> _lanes{this, "_lanes"};
    Setting<std::vector<int>> _damages{this, "_damages"};
    Setting<std::vector<float>> _evaluationTimes{this, "_evaluationTimes"};
    Setting<float> _slideRecoveryTime{this, "_slideRecoveryTime"};
    Setting<std::vector<NoteType>> _gapTargetTypes{this, "_gapTargetTypes"};
    Setting<float> _feverMargin{this, "_feverMargin"};
    Setting<float> _feverLengthRate{this, "_feverLengthRate"};
};
