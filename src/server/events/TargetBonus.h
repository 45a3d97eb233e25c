#pragma once

class IParameterBonusMaster;
struct EventAggregationBaseMaster;

namespace Server {

// Returns the bonus that certain cards get when players play `target`, which is a medley or a raid boss of an event.
// Returns null if `target` is null.
const IParameterBonusMaster* BonusOf(const EventAggregationBaseMaster* target);

} // namespace Server
