#pragma once

#include "live/rules/Lane.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/ChartData.h"

using Shared::Logic::Evaluation;
using Shared::Logic::EvaluationExtensions::IsConnected;
using Shared::Objects::NoteData;
using Shared::Objects::NoteTraits;
using Shared::Objects::NoteType;

// Settings that are the same for all lives. Their values are in the layout LiveConfig.xml.
class LiveConfig : public DataAsset {
public:
    static constexpr int LaneCount = 7;
    static constexpr int CenterLaneId = 3;

    static const LiveConfig& Instance();

    // A movement counts as a scratch when the square of its speed is at least this value. The speed is in inches per
    // second.
    Setting<float> ScratchThreshold{this, "ScratchThreshold"};
    // Two movements belong to the same stroke when the angle between them is smaller than this, in degrees.
    Setting<float> ScratchAngle{this, "ScratchAngle"};
    // The time after a scratch, in seconds, during which another stroke in the same direction does not count as a new
    // scratch.
    Setting<float> ScratchInterval{this, "ScratchInterval"};
    // The lowest speed of a flick on the slider, in lanes per second.
    Setting<float> SFlickThreshold{this, "SFlickThreshold"};

    // Indexed by lane id.
    const std::vector<Ref<Lane>>& Lanes() const { return _lanes; }
    int GetDamage(Evaluation evaluation) const { return _damages->at(std::to_underlying(evaluation)); }
    // A hit that is more than BadTime() seconds early or late is Bad. If it is more than MissTime() seconds early or
    // late, it is a Miss.
    float BadTime() const { return _evaluationTimes->at(std::to_underlying(Evaluation::Good)); }
    float MissTime() const { return _evaluationTimes->at(std::to_underlying(Evaluation::Bad)); }
    // The grade of a hit that is `gap` seconds early or late. The sign does not matter.
    Evaluation GetEvaluation(float gap) const;
    // Whether the timing statistics include hits on notes of this type.
    bool IsGapTargetType(NoteType type) const { return std::ranges::count(*_gapTargetTypes, type) > 0; }

    // When the player has missed a part of a slider path, they can continue the path after this many seconds.
    float SlideRecoveryTime() const { return _slideRecoveryTime; }
    // FeverMargin() is the number of seconds between the deadline for filling the fever gauge and the start of the
    // fever. FeverLengthRate() is the length of the fever as a fraction of the live.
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
