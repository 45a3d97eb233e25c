#include "server/calls/RequestLimits.h"

#include "core/Envelope.h"
#include "core/MessagePack.h"

namespace Server {

void RequestLimits::Check(ByteView serialized, std::size_t most)
{
    if (serialized.size() > most)
        throw SerializationError("The request is too large");
    OpenEnvelope(serialized, most);
}

} // namespace Server
