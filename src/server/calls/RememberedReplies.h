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

// The last answers to one caller. A client that has lost the connection repeats its call, without knowing whether the
// first attempt has worked. If it has, the repeat gets the same answer, and changes nothing.
//
// Answers contain sessions and login tokens. So each of them is stored encrypted, with a key that can be calculated
// only from the request itself.
class RememberedReplies {
public:
    static void MakeTable(Database& store);

    // `caller` is "user " or "device " with the id of the user or device.
    RememberedReplies(Database& store, std::string caller) : _store(store), _caller(std::move(caller)) {}

    // All attempts of one call have the same `mark`, and each new call has another one.
    std::optional<Answer> Find(std::string_view mark) const;
    void Remember(std::string_view mark, const Answer& answer);

private:
    Database& _store;
    std::string _caller;
};

} // namespace Server
