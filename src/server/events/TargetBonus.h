#pragma once

class IParameterBonusMaster;
struct EventAggregationBaseMaster;

namespace Server {

// Returns the bonus that certain cards get in lives for `target`, which is a set list or boss of an event. Null if
// `target` is null.
const IParameterBonusMaster* BonusOf(const EventAggregationBaseMaster* target);

} // namespace Server
