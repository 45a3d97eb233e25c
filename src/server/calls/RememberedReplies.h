#pragma once

#include "core/Record.h"
#include "shared/services/CallHeaders.h"

namespace Server {

class Database;

// What a call has answered, before the cipher.
struct Answer {
    Shared::Services::ResponseBase Header;
    Bytes Result;

    static const RecordTable<Answer>& Describe();
};

// The last answers to one caller. A client whose connection broke repeats its call without knowing whether the first
// attempt worked; the repeat gets the first answer and changes nothing.
//
// Answers hold sessions and login tokens, so each is stored under a key that only its own request yields.
class RememberedReplies {
public:
    static void MakeTable(Database& store);

    // `caller` is "user ID" or "device ID".
    RememberedReplies(Database& store, std::string caller) : _store(store), _caller(std::move(caller)) {}

    // `mark` is equal for the attempts of one call, and differs between calls.
    std::optional<Answer> Find(std::string_view mark) const;
    void Remember(std::string_view mark, const Answer& answer);

private:
    Database& _store;
    std::string _caller;
};

} // namespace Server
