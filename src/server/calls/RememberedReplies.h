#pragma once

#include "core/Record.h"
#include "shared/services/CallHeaders.h"

namespace Server {

class Database;

// The answer to a call, before it is encrypted.
struct Answer {
    Shared::Services::ResponseBase Header;
    Bytes Result;

    static const RecordTable<Answer>& Describe();
};

// The last answers to one caller. A client that loses the connection during a call sends the call again, because it
// cannot know whether the first attempt has worked. If it has worked, the repeated call gets the same answer and
// changes nothing.
//
// Answers contain sessions and login tokens. So each answer is stored encrypted, with a key that can be calculated only
// from the request itself.
class RememberedReplies {
public:
    static void MakeTable(Database& store);

    // `caller` is "user " or "device " with the id of the user or device.
    RememberedReplies(Database& store, std::string caller) : _store(store), _caller(std::move(caller)) {}

    // `mark` identifies a call. It is the same for all attempts of one call, and different for each new call.
    std::optional<Answer> Find(std::string_view mark) const;
    void Remember(std::string_view mark, const Answer& answer);

private:
    Database& _store;
    std::string _caller;
};

} // namespace Server
