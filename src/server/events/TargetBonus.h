#pragma once

class IParameterBonusMaster;
struct EventAggregationBaseMaster;

namespace Server {

// Whom the set list or the boss that is played makes stronger. Null for a live without either.
const IParameterBonusMaster* BonusOf(const EventAggregationBaseMaster* target);

} // namespace Server
