#pragma once

#include <array>

#include "core/Enum.h"

enum class ChartDifficulty { None, Easy, Normal, Hard, Expert };
const EnumTable& DescribeEnum(ChartDifficulty);

// The part of a song that is played.
enum class ChartSectionType { Full, Begin, Middle, End, DJSimulator };
const EnumTable& DescribeEnum(ChartSectionType);

enum class LiveType { Single, Medley, SingleBattle };
const EnumTable& DescribeEnum(LiveType);

enum class ScoreRank { D, C, B, A, S, SS };
const EnumTable& DescribeEnum(ScoreRank);

enum class ComboRank { D, C, B, A, S, SS };
const EnumTable& DescribeEnum(ComboRank);

namespace Shared::Logic {

// How well the player has hit a note. None: the note is not judged yet.
enum class Evaluation { JustPerfect, Perfect, Great, Good, Bad, Miss, None };
const EnumTable& DescribeEnum(Evaluation);

// How many notes got each judgement, from JustPerfect to Miss.
using EvaluationCounts = std::array<int, 6>;

} // namespace Shared::Logic

namespace Shared::Logic::EvaluationExtensions {

// Whether the judgement keeps the combo.
constexpr bool IsConnected(Evaluation evaluation)
{
    return evaluation < Evaluation::Bad;
}

} // namespace Shared::Logic::EvaluationExtensions
