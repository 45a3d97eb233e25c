#pragma once

class IParameterBonusMaster;
struct EventAggregationBaseMaster;

namespace Server {

// Returns the bonus that strengthens certain cards in a live for this set list or boss. Null if `target` is null.
const IParameterBonusMaster* BonusOf(const EventAggregationBaseMaster* target);

} // namespace Server
