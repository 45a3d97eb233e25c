#pragma once

#include "core/Cipher.h"
#include "core/Hook.h"
#include "net/filters/CallFilter.h"
#include "shared/services/CallHeaders.h"

// Encrypts each call and adds its headers. Reads the server's time, the session and the revision of the game's files
// from the header of the reply. If the revision is new, its files are downloaded before the caller gets the reply.
class CommonFilter : public CallFilter {
public:
    // Called after each successful call to the game server, with the ids of the missions and achievements that this
    // call has cleared.
    static inline Hook<void(const std::vector<int>& missionIds, const std::vector<int>& achievementIds)> OnCleared;

    explicit CommonFilter(std::string deviceId);

    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

    // The folder of the current revision on the resource server; empty until the first reply that names it.
    const std::string& RevisionHash() const { return _revisionHash; }

    // Call this before connecting to another server: a session is a secret that only the server which has issued it may
    // see.
    void ForgetSession() { _requestBase.Session.reset(); }

private:
    void Prepare(CallContext& context) const;
    Shared::Services::ResponseBase ReadHeader(const CallContext& context) const;

    Shared::Services::RequestBase _requestBase;
    std::string _revisionHash;
    Cipher _cipher;
};
